using static Quorvanel.MsgCounting;
using static Quorvanel.MsgCountingStart;
using static Quorvanel.MsgCraftArtifact;
using static Quorvanel.MsgGameFinished;
using static Quorvanel.MsgMapData;
using static Quorvanel.MsgPlayerReady;
using static Quorvanel.MsgPlayerRefresh;
using static Quorvanel.MsgUpdatePlayer;
using static Quorvanel.RoomCaller;

namespace Quorvanel;

/// <summary>Whom a call is taken from.</summary>
public enum RoomCaller
{
    Anybody,
    Master,

    /// <summary>The master; at the master himself, the member who would follow him.</summary>
    Senior,
}

/// <summary>What a remote call must keep to, and what is done with it then.</summary>
/// <param name="Name">What is sent.</param>
/// <param name="Handler">What the receiver does.</param>
/// <param name="From">Who may call it.</param>
/// <param name="MaxBytes">The bytes of all its arguments, unpacked.</param>
/// <param name="MaxPerPeriod">How often a player may call it in <see cref="Period"/> seconds, even if he joins anew.</param>
/// <param name="ChangesMap">Whether it has to wait for a map that is on its way, and needs a sender who is known.</param>
public sealed record RoomCallRule(
    string Name, Action<RemoteCall> Handler, RoomCaller From, int MaxBytes, int MaxPerPeriod, bool ChangesMap = false)
{
    public const double Period = 10;
}

/// <summary>All calls between the members of a room.</summary>
public static class RoomCalls
{
    private const int KB = 1 << 10, MB = 1 << 20;

    /// <summary>A state has room for a whole build, and yet those of a full room fit into one batch.</summary>
    private const int MaxStateBytes = 512 * KB;

    public static IReadOnlyList<RoomCallRule> All { get; } =
    [
        new(nameof(OnMsgMapsData), OnMsgMapsData, Anybody, MaxBytes: 0, MaxPerPeriod: 3),
        new(nameof(OnMsgMapsDataResponse), OnMsgMapsDataResponse, Master, 32 * MB, 2),
        new(nameof(OnMsgPlayerReady), OnMsgPlayerReady, Anybody, 4 * MB, 5),
        new(nameof(OnMsgPlayerReadyResponse), OnMsgPlayerReadyResponse, Senior, 4 * MB, 5),
        new(nameof(OnMsgPlayerReadyToo), OnMsgPlayerReadyToo, Anybody, 4 * MB, 5),
        new(nameof(OnMsgPlayerRefresh), OnMsgPlayerRefresh, Anybody, 4 * MB, 20),
        new(nameof(OnMsgCountingStart), OnMsgCountingStart, Anybody, 0, 20),
        new(nameof(OnMsgCounting), OnMsgCounting, Master, 0, 50),
        new(nameof(OnMsgStart), OnMsgStart, Master, 4 * MB, 5),
        new(nameof(OnMsgGameFinished), OnMsgGameFinished, Master, 64 * KB, 5),
        new(nameof(OnMsgCraftArtifact), OnMsgCraftArtifact, Anybody, CraftedItems.MaxSentBytes, 20, ChangesMap: true),
        new(nameof(OnMsgUpdatePlayerNow), OnMsgUpdatePlayerNow, Anybody, MaxStateBytes, 150, ChangesMap: true),
        new(nameof(OnMsgUpdatePlayerLater), OnMsgUpdatePlayerLater, Anybody, MaxStateBytes, 150, ChangesMap: true),
        new(nameof(OnMsgUpdatePlayers), OnMsgUpdatePlayers, Master, 16 * MB, 600, ChangesMap: true),
    ];

    private static readonly Dictionary<string, RoomCallRule> _byName = All.ToDictionary(rule => rule.Name);

    public static RoomCallRule? Find(string name) => _byName.GetValueOrDefault(name);
}
