namespace Quorvanel;

/// <summary>The base for games in which every member has a record for the round, and sends it with each state.</summary>
public abstract class RoundLogicWithRecords<TRecord> : RoundLogic where TRecord : class, new()
{
    /// <summary>The latest record of each member by id, including the local player's.</summary>
    protected readonly Dictionary<string, TRecord> _playerDatas = [];

    protected TRecord _localData = new();

    /// <summary>Returns a member's record; null if none has arrived in this round.</summary>
    public TRecord? GetPlayerData(string? playerId) => _playerDatas.GetValueOrDefault(playerId ?? "");

    public override byte[]? GetGameRelatedData() => status == GameStatus.Playing ? Records.Encode(_localData) : null;

    public sealed override void SetGameRelatedData(string playerId, byte[] data)
    {
        if (status != GameStatus.Playing || !Records.TryDecode<TRecord>(data, $"The round of {playerId}", out var record))
            return;
        _playerDatas[playerId] = record;
        OnRecordReceived(playerId, record);
    }

    public override void OnRemotePlayerDisconnected(string playerId) => _playerDatas.Remove(playerId);

    protected override void OnRoundAnnounced()
    {
        _localData = new TRecord();
        _playerDatas.Clear();
        _playerDatas[VEPlayerData.Identify] = _localData;
    }

    /// <summary>Called when another member's record has arrived and is stored in <see cref="_playerDatas"/>.</summary>
    protected abstract void OnRecordReceived(string playerId, TRecord record);
}
