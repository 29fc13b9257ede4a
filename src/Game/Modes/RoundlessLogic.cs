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
