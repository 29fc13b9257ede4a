namespace Quorvanel;

/// <summary>A room in which no round is ever played.</summary>
public abstract class RoundlessLogic : LogicBase
{
    public sealed override bool HasRounds => false;

    public sealed override IEnumerator<Wait> StartGameLogic()
    {
        yield break;
    }
}

/// <summary>The members meet in the creator's home, and make up their own story.</summary>
public sealed class RolePlayLogic : RoundlessLogic;

/// <summary>The creator's home is a course to jump through. Who falls off begins again.</summary>
public sealed class ParkourLogic : RoundlessLogic;
