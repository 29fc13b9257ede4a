namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class DoorGuardTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ANewCodeMayKeepDigitsOfTheOldOne()
    {
        PlayersManager.localPlayer = TestPlayer.Create();
        PanelsManager.GetUIPanel<PanelPopupDoorGuard>().GuardData = new DoorGuardData { Password = 1207 };
        var dialog = PanelsManager.ShowUIPanel<PanelPopupDoorGuard>();
        _scene.Run(0.5);
        foreach (var digit in "1309")
        {
            _scene.Type($"{digit}");
            _scene.Run(0.05);
        }
        Assert.Equal(["1", "3", "0", "9"], dialog.GameObject.GetComponentsBelow<TextInput>().Select(input => input.Value));
    }
}
