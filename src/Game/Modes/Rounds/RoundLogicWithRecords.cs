namespace Quorvanel;

/// <summary>A game in which every member keeps a record of his own round, and sends it with each of his states.</summary>
public abstract class RoundLogicWithRecords<TRecord> : RoundLogic where TRecord : class, new()
{
    /// <summary>The latest record of every member by his id, the local one among them.</summary>
    protected readonly Dictionary<string, TRecord> _playerDatas = [];

    protected TRecord _localData = new();

    /// <summary>Null for one who has sent none in this round.</summary>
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

    /// <summary>Another member's record has arrived, and stands in the table already.</summary>
    protected abstract void OnRecordReceived(string playerId, TRecord record);
}
