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

/// <summary>The members from whom a call is accepted.</summary>
public enum RoomCaller
{
    Anybody,
    Master,

    /// <summary>The master. Calls to the master itself are accepted from the next in line.</summary>
    Senior,
}

/// <summary>The rule for a remote call: who may send it, how large and how frequent it may be, and what handles it.</summary>
/// <param name="Name">The name of the call, as it is sent.</param>
/// <param name="Handler">The method that the receiver runs.</param>
/// <param name="From">The members from whom the call is accepted.</param>
/// <param name="MaxBytes">The maximum size of all arguments after decompression.</param>
/// <param name="MaxPerPeriod">
/// The maximum number of calls of a player in <see cref="Period"/> seconds, even if the player leaves and joins again.
/// </param>
/// <param name="ChangesMap">
/// Whether the call can change the map. It is then only accepted if all members get it, and waits until the map is loaded.
/// </param>
public sealed record RoomCallRule(
    string Name, Action<RemoteCall> Handler, RoomCaller From, int MaxBytes, int MaxPerPeriod, bool ChangesMap = false)
{
    public const double Period = 10;
}

/// <summary>The table of all remote calls between the members of a room.</summary>
public static class RoomCalls
{
    private const int KB = 1 << 10, MB = 1 << 20;

    /// <summary>
    /// The maximum size of a state: enough for a whole build that is reviewed, and small enough that those of a full room fit into a
    /// batch.
    /// </summary>
    private const int MaxStateBytes = 512 * KB;

    /// <summary>The maximum size of a profile: enough if each of its items has the largest allowed size.</summary>
    private const int MaxProfileBytes = 8 * MB;

    public static IReadOnlyList<RoomCallRule> All { get; } =
    [
        new(nameof(OnMsgMapsData), OnMsgMapsData, Anybody, MaxBytes: 0, MaxPerPeriod: 3),
        new(nameof(OnMsgMapsDataNext), OnMsgMapsDataNext, Anybody, 0, 100),
        new(nameof(OnMsgMapsDataResponse), OnMsgMapsDataResponse, Master, 2 * MB, 100),
        new(nameof(OnMsgPlayerReady), OnMsgPlayerReady, Anybody, MaxProfileBytes, 5),
        new(nameof(OnMsgPlayerReadyResponse), OnMsgPlayerReadyResponse, Senior, MaxProfileBytes, 5),
        new(nameof(OnMsgPlayerReadyToo), OnMsgPlayerReadyToo, Anybody, MaxProfileBytes, 5),
        new(nameof(OnMsgPlayerRefresh), OnMsgPlayerRefresh, Anybody, MaxProfileBytes, 20),
        new(nameof(OnMsgCountingStart), OnMsgCountingStart, Anybody, 0, 20),
        new(nameof(OnMsgCounting), OnMsgCounting, Master, 0, 50),
        new(nameof(OnMsgStart), OnMsgStart, Master, 4 * MB, 5),
        new(nameof(OnMsgGameFinished), OnMsgGameFinished, Master, 64 * KB, 5),
        new(nameof(OnMsgCraftArtifact), OnMsgCraftArtifact, Anybody, CraftedItems.MaxSentBytes, 20, ChangesMap: true),
        new(nameof(OnMsgUpdatePlayerNow), OnMsgUpdatePlayerNow, Anybody, MaxStateBytes, 150, ChangesMap: true),
        new(nameof(OnMsgUpdatePlayerLater), OnMsgUpdatePlayerLater, Anybody, MaxStateBytes, 150),
        new(nameof(OnMsgUpdatePlayers), OnMsgUpdatePlayers, Master, 16 * MB, 600, ChangesMap: true),
    ];

    private static readonly Dictionary<string, RoomCallRule> _byName = All.ToDictionary(rule => rule.Name);

    public static RoomCallRule? Find(string name) => _byName.GetValueOrDefault(name);
}
