namespace Quorvanel;

/// <summary>A part of a form that a switch opens below its row.</summary>
public abstract class FieldControlToggleOperations : VEComponent
{
    /// <summary>Whether it is shown while the switch is on, or off.</summary>
    public bool shownWhenTrue;

    public int height;

    /// <summary>Fills it each time it is shown.</summary>
    public abstract void OnActive();
}
