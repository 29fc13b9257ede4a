namespace Quorvanel;

/// <summary>The page of a step in a wizard.</summary>
public abstract class PanelStepPage : VEComponent
{
    /// <summary>Called when the player comes to this step, forwards or backwards.</summary>
    public abstract void OnActive();

    /// <summary>Returns whether the player may go on to the next step.</summary>
    public virtual bool IsBtnNextEnabled() => true;
}
