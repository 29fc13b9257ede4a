namespace Quorvanel;

/// <summary>A room that is to be created.</summary>
/// <param name="IsCrafting">Whether its members build together, instead of playing a game.</param>
/// <param name="Game">The game of the room, or the one for which its map is built.</param>
/// <param name="Home">The player's home that becomes the waiting room; null if members only build.</param>
/// <param name="Map">The map to play or build on; null for games without maps of their own.</param>
/// <param name="Options">The room's name, its capacity, and the options of its game.</param>
/// <param name="Password">The password; empty if the room is open to all.</param>
public sealed record RoomPlan(
    bool IsCrafting, ClassMetaVisible Game, ThirdPartyMapMeta? Home, MapMetaLocal? Map, IReadOnlyList<FieldMeta> Options,
    string Password = "");
