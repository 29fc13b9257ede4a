namespace Quorvanel;

/// <summary>The rules for weapons in cops and robbers, where players fight with guns.</summary>
public sealed class CopsAndRobbersRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override bool HasGuns => true;
}
