namespace Quorvanel;

/// <summary>What a slot of a generator gives.</summary>
/// <param name="Currency">Null for the one that heals.</param>
/// <param name="Intervals">The seconds between two drops, by the slot's level; 0 where it is not running yet.</param>
public sealed record SlotKind(VECurrency? Currency, params double[] Intervals);

/// <summary>A generator: things fall from above it, and pile up until somebody comes.</summary>
public class BedWarsSummoner
{
    public BedWarsSummoner(Transform container, BedWarsMapMeta meta, BedWarsMetaSummoner place, IReadOnlyList<SlotKind> slots)
    {
        Node = container.CreateChild("Summoner");
        ingots_from_position = meta.FromRaw(place.ingot_from_position) + new Vector3(0.5f);
        ingots_position = meta.FromRaw(place.ingot_position) + new Vector3(0.5f, 0.25f, 0.5f);
        ingots = [.. slots.Select(slot => new BedWarsSummonerDrop(Node, slot, ingots_from_position, ingots_position))];
    }

    public Transform Node { get; }

    public Vector3 ingots_from_position { get; }

    /// <summary>Where drops land and wait.</summary>
    public Vector3 ingots_position { get; }

    /// <summary>By slots.</summary>
    public BedWarsSummonerDrop[] ingots { get; }

    /// <summary>The slots at a team's base. Only the first runs from the start.</summary>
    public static SlotKind[] TeamSlots(IReadOnlyList<VECurrency> currencies) =>
    [
        new(currencies[0], 5, 5, 3, 1),
        new(currencies[1], 0, 6, 4, 2),
        new(currencies[2], 0, 7, 5, 3),
        new(null, 0, 8, 6, 4),
    ];

    public virtual void UpdateSummoner()
    {
        foreach (var drop in ingots)
            drop.UpdateSummoner();
    }

    public void ResetSummoner()
    {
        foreach (var drop in ingots)
            drop.ResetSummoner();
    }

    /// <summary>Gives the models back to their pool.</summary>
    public void Release()
    {
        foreach (var drop in ingots)
            drop.Release();
    }
}

/// <summary>A generator of crystals, which a spark circles around.</summary>
public sealed class BedWarsSummonerCrystal(
    Transform container, BedWarsMapMeta meta, BedWarsMetaSummoner place, VECurrency crystal)
    : BedWarsSummoner(container, meta, place, [new SlotKind(crystal, 15)])
{
    private const float SymbolStep = MathF.PI / 16;

    private float _symbol_radian;

    public override void UpdateSummoner()
    {
        base.UpdateSummoner();
        var offset = new Vector3(MathF.Sin(_symbol_radian), 0, MathF.Cos(_symbol_radian));
        ParticlesManager.instance.SpawnParticle(
            MapsManager.activedMap, ParticleType.enchantmenttable, ingots_from_position + offset, Vector3.Zero);
        _symbol_radian = (_symbol_radian + SymbolStep) % MathF.Tau;
    }
}
