using MessagePack;
using MessagePack.Formatters;

namespace Quorvanel;

/// <summary>The state of a player, which is sent to the room five times a second.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerRegularData : ICheckedRecord
{
    private const int MaxActions = 1024;

    /// <summary>
    /// The maximum number of changes of the map. Nobody clicks that often in a fifth of a second, and more would make games stutter.
    /// </summary>
    private const int MaxEdits = 100;

    /// <summary>The maximum speed in blocks a second.</summary>
    private const float MaxVelocity = 1000;

    /// <summary>The bits of <see cref="bool_values"/>. The first is always set.</summary>
    public const byte Badge = 0x01, UnTouchable = 0x02, Unseen = 0x04, Laddering = 0x08,
        Grounding = 0x10, Running = 0x20, Sneaking = 0x40, Swimming = 0x80;

    /// <summary>The bits of <see cref="bool_values2"/>.</summary>
    public const byte SharingSkins = 0x01, OnVehicle = 0x02, DeadWaitingRoom = 0x04, InstantMove = 0x08;

    /// <summary>
    /// Three values of two bits each, from the lowest bits: the status of the round, the kind of map on which the player stands,
    /// and the direction of the player's ladder.
    /// </summary>
    [Key(0)] public byte byte_values;

    [Key(1)] public byte bool_values;
    [Key(2)] public byte bool_values2;

    /// <summary>The sender's real time when the previous state was sent.</summary>
    [Key(3)] public float lapsedTime;

    [Key(4)] public Vector3 position;
    [Key(5)] public Vector2 headDirection;
    [Key(6)] public float targetVelocity;
    [Key(7), MessagePackFormatter(typeof(StringInterningFormatter))] public string? equipedItem;

    /// <summary>The player's appearance, which is only sent once after each change.</summary>
    [Key(8)] public NetworkMsgPlayerAppearanceData? appearance;

    /// <summary>The player's actions since the previous state, the oldest first. Never null in a deserialized state.</summary>
    [Key(9)] public List<NetworkMsgPlayerAction?> actions = null!;

    /// <summary>The player's state in the game; null unless a round is running or its result is shown.</summary>
    [Key(10)] public NetworkMsgPlayerRegularDataGame? game_data;

    [IgnoreMember] public GameStatus Status => (GameStatus)(byte_values & 3);
    [IgnoreMember] public StandOnMapCategory StandOnMap => (StandOnMapCategory)(byte_values >> 2 & 3);
    [IgnoreMember] public BlockDirection LadderDirection => (BlockDirection)(byte_values >> 4 & 3);

    [IgnoreMember] public bool HasBadge => (bool_values & Badge) != 0;
    [IgnoreMember] public bool IsUnTouchable => (bool_values & UnTouchable) != 0;
    [IgnoreMember] public bool IsUnseen => (bool_values & Unseen) != 0;
    [IgnoreMember] public bool IsLaddering => (bool_values & Laddering) != 0;
    [IgnoreMember] public bool IsGrounding => (bool_values & Grounding) != 0;
    [IgnoreMember] public bool IsRunning => (bool_values & Running) != 0;
    [IgnoreMember] public bool IsSneaking => (bool_values & Sneaking) != 0;
    [IgnoreMember] public bool IsSwimming => (bool_values & Swimming) != 0;

    [IgnoreMember] public bool IsSharingSkins => (bool_values2 & SharingSkins) != 0;
    [IgnoreMember] public bool IsOnVehicle => (bool_values2 & OnVehicle) != 0;
    [IgnoreMember] public bool IsDeadWaitingRoom => (bool_values2 & DeadWaitingRoom) != 0;
    [IgnoreMember] public bool IsInstantMove => (bool_values2 & InstantMove) != 0;

    public void SetByteValues(GameStatus status, StandOnMapCategory standOnMap, BlockDirection ladderDirection) =>
        byte_values = (byte)((int)status | (int)standOnMap << 2 | (int)ladderDirection << 4);

    /// <summary>Adds an action with the current time. Without a connection it is dropped.</summary>
    public void AddNetworkMsgPlayerAction(NetworkMsgPlayerAction action)
    {
        if (!NetworkLobby.IsConnected)
            return;
        action.occurredTime = (float)Time.Real;
        actions.Add(action);
    }

    /// <summary>Throws if the state is invalid. Invalid actions are only removed from it.</summary>
    public void Check()
    {
        actions ??= [];
        if (!PeerLimits.IsPlace(position) || !PeerLimits.IsPlace(new Vector3(headDirection, 0)))
            throw new InvalidDataException("The player's position is invalid.");
        if (!float.IsFinite(lapsedTime) || MathF.Abs(targetVelocity) > MaxVelocity)
            throw new InvalidDataException("The player's time or speed is invalid.");
        if (!PeerLimits.IsName(equipedItem) || !PeerLimits.IsName(game_data?.killedBy) || actions.Count > MaxActions)
            throw new InvalidDataException("The state is too long.");
        var dropped = actions.RemoveAll(action => action?.IsValid() != true);
        if (actions.Count > MaxEdits)
            dropped += DropSurplusEdits();
        if (dropped > 0)
            Log.Warning($"{dropped} actions of a state were refused.");
    }

    private int DropSurplusEdits()
    {
        var edits = 0;
        return actions.RemoveAll(action => RoomEdits.IsOrdered(action) && ++edits > MaxEdits);
    }
}

/// <summary>The state of a player in the round.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerRegularDataGame
{
    [Key(0)] public short secondsLeft;
    [Key(1)] public sbyte teamId;
    [Key(2)] public short killed;
    [Key(3)] public short deaded;
    [Key(4)] public string? killedBy;

    /// <summary>Data of the game, which only its logic can read.</summary>
    [Key(5)] public byte[]? gameRelatedData;

    [Key(6)] public PlayerCondition? condition;
}
