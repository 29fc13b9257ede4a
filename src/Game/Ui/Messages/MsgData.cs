namespace Quorvanel;

/// <summary>A message, which knows how it is shown.</summary>
public abstract class MsgData
{
    public abstract void Renderer(PanelMsg row);
}
