/*
 * Tests doors that are guarded by a code: entering a new code in the popup, and the sounds when a
 * door opens and closes. The GameScene supplies the running game and is disposed after each test.
 * The first test types into the dialog through the scene, while the second works on a map directly
 * and counts the audio sources that are playing.
 */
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
        // The new code shares its first and third digits with 1207. Typing a digit that was there
        // before must still lead on to the next field.
        foreach (var digit in "1309")
        {
            _scene.Type($"{digit}");
            _scene.Run(0.05);
        }
        Assert.Equal(["1", "3", "0", "9"], dialog.GameObject.GetComponentsBelow<TextInput>().Select(input => input.Value));
    }

    [Fact]
    public void AVisitorHearsADoorOnceWhenItsCodeOpensItAndOnceWhenItCloses()
    {
        Startup.Run();
        var (map, door) = (new Map(), new Vector3i(8, 8, 8));
        map.SetBlock(door, new DataBlock(BlockId.OakDoor, DoorBlock.MainPartMask));
        map.SetBlock(door + Vector3i.up, new DataBlock(BlockId.OakDoor));
        // The door is opened by its upper part, while the status is read at the main part. The
        // second call must neither close it nor play another sound.
        map.OpenForPlayer(door + Vector3i.up);
        map.OpenForPlayer(door + Vector3i.up);
        Assert.Equal((true, 1), (map.GetBlockStatus(door), CountSounds()));

        // No frames are run in between, so the opening sound still counts as playing and the
        // closing one makes 2.
        map.GetBlock(door).block!.controller.OnClick(map, door, user: null);
        Assert.Equal((false, 2), (map.GetBlockStatus(door), CountSounds()));

        static int CountSounds() =>
            VEAudioPlayer.instance!.GameObject.GetComponentsBelow<AudioSource>().Count(source => source.IsPlaying);
    }
}
