namespace Quorvanel;

/// <summary>The base for rooms without rounds.</summary>
public abstract class RoundlessLogic : LogicBase
{
    public sealed override bool HasRounds => false;

    public sealed override IEnumerator<Wait> StartGameLogic()
    {
        yield break;
    }
}
