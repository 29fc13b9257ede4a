using MessagePack;

namespace Quorvanel;

/// <summary>
/// What a player has left in a round. The other members remember it, so that who leaves the room and joins it again goes on with it.
/// </summary>
[MessagePackObject]
public sealed class PlayerCondition : ICheckedRecord
{
    /// <summary>The player's health; 0 for those who are dead, have dropped out, or only watch.</summary>
    [Key(0)] public float health;

    /// <summary>The rounds that the player has for each gun, by its id; null in games without guns of one's own.</summary>
    [Key(1)] public Dictionary<string, int>? rounds;

    /// <summary>The player's fall, in games in which it decides the player's place; null before that.</summary>
    [Key(2)] public FallRecord? fall;

    /// <summary>The player's kills, which the other members take from the player's states.</summary>
    [Key(3)] public short killed;

    public void Check()
    {
        if (rounds?.Count > VEPlayerData.Settings.SHORTCUT_GUNS_COUNT || rounds?.Keys.All(PeerLimits.IsName) == false)
            throw new InvalidDataException("A player's ammunition is invalid.");
    }
}
