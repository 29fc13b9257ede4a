namespace Quorvanel;

/// <summary>Describes a slot of a generator.</summary>
/// <param name="Currency">The currency that the slot produces; null for the slot that heals.</param>
/// <param name="Intervals">The seconds between two drops for each level; 0 if the slot produces nothing at that level.</param>
public sealed record SlotKind(VECurrency? Currency, params double[] Intervals);

/// <summary>A generator, at which ingots fall to the ground and pile up until a player collects them.</summary>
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

    /// <summary>The position where the ingots land.</summary>
    public Vector3 ingots_position { get; }

    /// <summary>The drops of each slot.</summary>
    public BedWarsSummonerDrop[] ingots { get; }

    /// <summary>Returns the slots of a team's generator. Only the first one produces something from the start.</summary>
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

    /// <summary>Returns the models to their pool.</summary>
    public void Release()
    {
        foreach (var drop in ingots)
            drop.Release();
    }
}

/// <summary>A generator of crystals, with a spark that circles around it.</summary>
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
