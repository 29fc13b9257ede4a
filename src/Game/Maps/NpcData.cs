namespace Quorvanel;

/// <summary>A character that stands in a loaded map.</summary>
/// <param name="boundary">The box in which the player can aim at the character and hit it.</param>
public sealed record NpcData(MapNpcMeta meta, MobBase mob, PlayerHud hud, Bounds boundary);
