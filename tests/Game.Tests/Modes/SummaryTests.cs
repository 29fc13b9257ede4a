/*
 * Checks the summary at the end of a round: what it pays, whom it lists and when its countdown
 * ends. Show turns pairs of id and points into a finish message with one group, fills the panel
 * and runs the scene for half a second, so that the tests can read the payment and the drawn
 * screen.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SummaryTests : IDisposable
{
    private readonly Playground _ground = new();

    private static string Screen => Script.Queries["screen"]([]);

    public void Dispose() => _ground.Dispose();

    [Theory]
    [InlineData(12, 12)]
    [InlineData(0, 0)]
    [InlineData(-5, 0)]
    public void ThePlayerIsPaidOnceEvenIfTheResultNamesItTwice(int points, int paid)
    {
        var before = VEPlayerData.Points;

        // A hundred rows name the local player, yet 12 points pay 12 and not 1200, and -5 takes
        // nothing away.
        var summary = Show([.. Enumerable.Repeat((VEPlayerData.Identify, points), 100)]);

        Assert.Equal(before + paid, VEPlayerData.Points);
        // Show has already used 0.5 seconds, so the checks fall at 4.8 and 5.2 seconds, on both
        // sides of a countdown of five.
        _ground.Scene.Run(4.3);
        Assert.False(summary.isCountdownFinished);
        _ground.Scene.Run(0.4);
        Assert.True(summary.isCountdownFinished);
    }

    [Theory]
    [InlineData(GameStatus.Playing)]
    [InlineData(GameStatus.Summary)]
    public void OneWhoHasJustJoinedHasTheUsualLookInEveryGame(GameStatus status)
    {
        foreach (var mode in GameLogics.Modes)
        {
            var logic = mode.CreateLogic();
            logic.status = status;
            Assert.Null(logic.OverridedAppearance());
        }
    }

    [Fact]
    public void OneWhoHasLeftTakesNoRowAndNoMedal()
    {
        _ground.Join("Ben", Vector3.UnitX);
        // A ranking with three rows is shown and hidden first, so rows or medals left over from it
        // would be noticed below.
        Show([("Ben", 1), ("Ben", 1), ("Ben", 1)]).active = false;

        Show([(VEPlayerData.Identify, 9), ("gone", 8), ("Ben", 7)]);

        var medals = Regex.Matches(Screen, @"IconRank\d").Select(medal => medal.Value);
        // Ben moves up to the second medal because the absent player before him takes no place.
        Assert.Equal(["IconRank1", "IconRank2"], medals.Distinct().Order());
        Assert.Contains("+7", Screen);
        Assert.DoesNotContain("+8", Screen);
    }

    private PanelSummaryRank Show((string Id, int Points)[] ranking)
    {
        var players = ranking.Select(entry => new NetworkMsgFinishPlayer { id = entry.Id, points = entry.Points });
        var summary = PanelsManager.ShowUIPanel<PanelSummaryRank>();
        summary.FillContent(new NetworkMsgFinish { groups = [new NetworkMsgFinishGroup { players = [.. players] }] });
        _ground.Scene.Run(0.5);
        return summary;
    }
}
