/*
 * Plays sounds through one VEAudioPlayer and counts the AudioSource components below it that are
 * playing. The mute setting is static, so Dispose switches it off again for later tests.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SoundTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly VEAudioPlayer _player = VEPersistent.instance.CreateChild<VEAudioPlayer>();

    public void Dispose()
    {
        VEPlayerData.Settings.MuteSound = false;
        _scene.Dispose();
    }

    private int Playing => _player.GameObject.GetComponentsBelow<AudioSource>().Count(source => source.IsPlaying);

    [Fact]
    public void AnyNumberOfSoundsPlaysAtOnce()
    {
        for (var i = 0; i < 33; i++)
            _player.PlayUISound(UI_Effect.Click);
        Assert.Equal(33, Playing);
        _player.PlayMusic("main_menu");
        _scene.Run(1);
        // After a second the 33 clicks have ended, and the music alone is left.
        Assert.Equal(1, Playing);
        _player.StopAllAudios();
        Assert.Equal(0, Playing);
    }

    [Fact]
    public void NothingIsHeardWhileTheSoundIsOff()
    {
        VEPlayerData.Settings.MuteSound = true;
        _player.PlayUISound(UI_Effect.Harp);
        _player.Play3DSound("explosion-1", default);
        Assert.Equal(0, Playing);
    }

    [Fact]
    public void EverySoundOfTheInterfaceExists()
    {
        var effects = Enum.GetValues<UI_Effect>();
        foreach (var effect in effects)
            _player.PlayUISound(effect);
        // An effect whose sound is missing would leave the count short of the number of enum
        // values.
        Assert.Equal(effects.Length, Playing);
    }
}
