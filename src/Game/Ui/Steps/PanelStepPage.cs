namespace Quorvanel;

/// <summary>What a step of a wizard shows and asks.</summary>
public abstract class PanelStepPage : Component
{
    /// <summary>Builds the page on its widget.</summary>
    public abstract void Init();

    /// <summary>The player has come to this step, from either side.</summary>
    public abstract void OnActive();

    /// <summary>Whether the player may go on.</summary>
    public virtual bool IsBtnNextEnabled() => true;
}
