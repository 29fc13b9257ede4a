/*
 * Plays firework shows and counts the bursts they cause over simulated time. A show is a message
 * with ids and waiting times that is handed to FireworksManager, whose container holds the rockets
 * and bursts. CountBursts advances the scene frame by frame, so calls in a row continue the same
 * show, and Running looks up what is still active.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class FireworkTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly NetworkMsgPlayerPlayFirework _show = FireworksManager.CreateShow(StandOnMapCategory.Invalid, new(4, 4, 4));

    /// <summary>
    /// Field initialisers run before this body, so the show already exists when the tables are
    /// loaded.
    /// </summary>
    public FireworkTests() => Startup.LoadTables();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AShowSendsUpTenBurstsTheFirstAfterThreeSecondsAndLeavesNothing()
    {
        // A burst that ends and is reused within one frame would not be counted, so the kinds take turns.
        _show.ids = [.. _show.ids!.Select((_, index) => FireworksManager.Fireworks[index % FireworksManager.Fireworks.Count].id)];
        // The show is encoded and decoded as its base type, so the cast also proves that the kind
        // of action survives the transfer.
        FireworksManager.PlayFireworks((NetworkMsgPlayerPlayFirework)Records.Decode<NetworkMsgPlayerAction>(
            Records.Encode<NetworkMsgPlayerAction>(_show)));

        // The calls add up: there is no burst until 2.9 seconds while one rocket is already
        // flying, the first comes by 3.1, and the other nine follow.
        Assert.Equal(0, CountBursts(2.9));
        Assert.Single(Running<VEFireworkRocket>());
        Assert.Equal(1, CountBursts(0.2));
        Assert.Equal(9, CountBursts(20));
        Assert.Empty(Running<VEComponent>());
    }

    [Fact]
    public void AShowEndsWhenThePlayerIsOnAnotherMap()
    {
        _show.stand_on_map = StandOnMapCategory.Game;
        FireworksManager.PlayFireworks(_show);

        Assert.Equal(0, CountBursts(3.1));
        Assert.Empty(Running<VEFireworkRocket>());
    }

    /// <summary>
    /// Ten ids with nine waits are refused, and so are 500. A wait that is not a number does not
    /// hold up the 32 bursts, and one of a billion seconds still lets its burst come within 10.1
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData(10, 9, 1, 0)]
    [InlineData(500, 500, 0, 0)]
    [InlineData(32, 32, float.NaN, 32)]
    [InlineData(1, 1, 1e9f, 1)]
    public void AShowFromElsewhereHasItsLimits(int ids, int waits, float seconds, int bursts)
    {
        _show.ids = [.. Enumerable.Repeat("Heart", ids)];
        _show.delta_times = [.. Enumerable.Repeat(seconds, waits)];

        FireworksManager.PlayFireworks(_show);

        Assert.Equal(bursts, CountBursts(10.1));
        Assert.Empty(Running<VEFireworkRocket>());
    }

    private static IEnumerable<T> Running<T>() where T : Component =>
        FireworksManager.FireworksContainer.GameObject.GetComponentsBelow<T>().Where(component => component.IsRunning);

    private int CountBursts(double seconds)
    {
        var count = 0;
        for (var frame = 0; frame < seconds * Time.FramesPerSecond; frame++)
        {
            // The list must be copied before the frame runs, because Running is evaluated only
            // when it is read and would otherwise show the later state.
            var before = Running<VEFireworkInstance>().ToList();
            _scene.Run(Time.RealDelta / 2);
            count += Running<VEFireworkInstance>().Except(before).Count();
        }
        return count;
    }
}
