namespace Quorvanel.Game.Tests;

/// <summary>
/// A game whose round lasts until the master ends it. Its parameters contain the id of the player they are for.
/// </summary>
internal sealed class PlainRounds : LogicBase
{
    public int RoundsBegun { get; private set; }

    public byte[]? Parameters { get; private set; }

    public bool IsBroken { get; init; }

    public override byte[] GetParametersForStartGame() => [1];

    public override byte[] GetParametersForStartGameLater(string playerId) => System.Text.Encoding.UTF8.GetBytes(playerId);

    public override void SetParametersForStartGame(byte[]? parameters) => Parameters = parameters;

    public override IEnumerator<Wait> StartGameLogic()
    {
        RoundsBegun++;
        SetPlayerStandOnMap(StandOnMapCategory.WaitingRoom);
        yield return IsBroken ? throw new InvalidDataException("There is no maze in it.") : FadeIn();
        yield return Wait.Until(() => status != GameStatus.Playing);
        yield return FadeOut();
    }
}
