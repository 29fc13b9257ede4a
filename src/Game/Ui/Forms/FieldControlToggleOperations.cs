namespace Quorvanel;

/// <summary>The controls that a switch of a form opens below its row.</summary>
public abstract class FieldControlToggleOperations : VEComponent
{
    /// <summary>Whether these controls are shown while the switch is on, or while it is off.</summary>
    public bool shownWhenTrue;

    public int height;

    /// <summary>Refreshes the controls each time they are shown.</summary>
    public abstract void OnActive();
}
