namespace Quorvanel;

/// <summary>The place near a team's base where the team buys ammunition, with its direction.</summary>
public readonly record struct AmmoPoint(Vector3 Position, Vector3 Forward)
{
    private const float DistanceFromBase = 3, ReachSquared = 6;
    private const char Separator = '\t';

    public static AmmoPoint At(Vector3i teamBase) => new(teamBase + new Vector3(0.5f, 0, 0.5f), Vector3.UnitZ);

    public static AmmoPoint Choose(Map map, Vector3i teamBase)
    {
        var ground = new Vector3(teamBase.x + 0.5f, MapUtils.GetMaxYBelow(map, teamBase) + 1, teamBase.z + 0.5f);
        return new(ground + DistanceFromBase * ChooseDirection(), ChooseDirection());
    }

    /// <summary>Parses the place from the start of a team's line; returns null if there is none.</summary>
    public static AmmoPoint? Read(string line)
    {
        var fields = new FieldReader(line, Separator);
        return fields.TryRead(out Vector3 position) & fields.TryRead(out Vector3 forward) ? new(position, forward) : null;
    }

    public bool IsInReach(Vector3 place) => ((place - Position) with { Y = 0 }).LengthSquared() <= ReachSquared;

    /// <summary>Serializes the place for <see cref="Read"/>, with a separator at the end.</summary>
    public override string ToString() =>
        string.Join(Separator, Position.X, Position.Y, Position.Z, Forward.X, Forward.Y, Forward.Z) + Separator;

    private static Vector3 ChooseDirection()
    {
        var (sine, cosine) = MathF.SinCos(GameRandom.Shared.Between(0, MathF.Tau));
        return new Vector3(sine, 0, cosine);
    }
}
