namespace Quorvanel;

/// <summary>A fight with guns.</summary>
public sealed class CopsAndRobbersRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override bool HasGuns => true;
}
