namespace Quorvanel;

/// <summary>A few rows for messages, from the top of a widget down.</summary>
public sealed class PanelMsgArea : Component
{
    public const int RowHeight = 46;

    private readonly List<PanelMsg> _msgs = [];

    public void InitPanelMsgArea(int capacity)
    {
        var area = GameObject.GetComponent<Widget>()!;
        for (var i = 0; i < capacity; i++)
        {
            var row = area.CreateWidget<PanelMsg>(area.Depth + 2, area.ShrinkTop(0, 0, (i + 1) * RowHeight, i * RowHeight));
            row.GameObject.IsActive = false;
            _msgs.Add(row);
        }
    }

    /// <param name="msgData">The message for the row; null to hide the row.</param>
    public void SetMessage(int index, MsgData? msgData)
    {
        if (index < 0 || index >= _msgs.Count)
            return;
        _msgs[index].GameObject.IsActive = msgData != null;
        if (msgData == null)
            _msgs[index].SetMessage("");
        else
            msgData.Renderer(_msgs[index]);
    }

    public void ClearMessages()
    {
        for (var i = 0; i < _msgs.Count; i++)
            SetMessage(i, null);
    }
}
