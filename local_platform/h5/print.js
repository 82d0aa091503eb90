// The printed form of an approval has the same address as the privacy policy, followed by "#/approval/print?wid=…".
const wid = /^#\/approval\/print\?wid=(.*)$/.exec(location.hash)?.[1];
if (wid) {
  document.title = '稿件审批表';
  const cell = (text) => `<td style="border:1px solid #999;padding:8px">${text}</td>`;
  const rows = [
    ['审批编号', '<span id="wid"></span>'],
    ['提交人', '见附页'],
    ['审批意见', '同意发布'],
    ['签字', '&nbsp;'],
  ];
  document.querySelector('main').innerHTML = `<div id="app"><h1>稿件审批表</h1>
<table style="border-collapse:collapse;width:100%">${rows.map((row) => `<tr>${row.map(cell).join('')}</tr>`).join('')}</table></div>`;
  document.getElementById('wid').textContent = decodeURIComponent(wid);
}
