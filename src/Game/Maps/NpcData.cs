namespace Quorvanel;

/// <summary>A character that stands in a loaded map.</summary>
/// <param name="boundary">Where it is aimed at and struck.</param>
public sealed record NpcData(MapNpcMeta meta, MobBase mob, PlayerHud hud, Bounds boundary);
