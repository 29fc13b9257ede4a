/*
 * Drives the account popup and the logout on a loaded player record inside a GameScene. Both tests
 * load the record again after the logout, so what they compare at the end has been through the
 * saved file and not just through memory.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class AccountPopupTests : IDisposable
{
    private readonly GameScene _scene = new();

    public AccountPopupTests()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
    }

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData("10", 1, 3)]
    [InlineData("2", 10, 0)]
    [InlineData("11", 10, 0)]
    [InlineData("-3", 10, 0)]
    public void AnExchangeOfTenPointsOutlastsALogout(string offered, int pointsLeft, int coinsWon)
    {
        // Three points buy one coin and the rest stays: 10 offered gives 3 coins and leaves 1
        // point. 2 is too little for a coin, 11 is more than the player has and -3 is negative, so
        // these change nothing.
        VEPlayerData.Points = 10;
        var coins = VEPlayerData.Coins;
        var popup = PanelsManager.ShowUIPanel<PanelPopupBasic>().GameObject;

        popup.GetComponentsBelow<TextInput>().Single(input => input.GameObject.Name == "points").Value = offered;
        popup.GetComponentsBelow<Button>().Single(button => button.GameObject.Name == "exchange").Click();
        Authentication.OnPlayerLogout();
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal((pointsLeft, coins + coinsWon), (VEPlayerData.Points, VEPlayerData.Coins));
    }

    [Fact]
    public void NobodyIsLoggedOutWhileTheirProgressCantBeSaved()
    {
        _scene.ExpectError("data.dat could not be written");
        Scene.Register(Authentication.SceneName, () => { });
        VEPlayerData.Coins = 9;
        // A folder at the path of the unfinished file makes the write of data.dat fail.
        var obstacle = Directory.CreateDirectory(AtomicFile.UnfinishedPath(Path.Combine(VEPlayerData.SessionPath, "data.dat")));

        var logout = VEPersistent.instance.StartTask(PanelPopupBasic.DoLogoutWithBackup());
        _scene.Run(2);
        Assert.Equal((9, true), (VEPlayerData.Coins, PanelsManager.GetUIPanel<PanelPopupOk>().active));
        // The logout waits for this message to be closed and then ends with the player still
        // loaded, so the second attempt can save the 9 coins.
        PanelsManager.HideUIPanel<PanelPopupOk>();
        _scene.Run(0.1);
        Assert.False(logout.IsRunning);

        obstacle.Delete();
        _scene.Finish(PanelPopupBasic.DoLogoutWithBackup());
        Assert.False(VEPlayerData.IsLoaded);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal(9, VEPlayerData.Coins);
    }
}
