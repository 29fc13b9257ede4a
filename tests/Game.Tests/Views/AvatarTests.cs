/*
 * Checks what other players see of a player: the body for each kind of appearance, its name tag,
 * its shadow, and its emotes, attacks and death. ViewWorld supplies the world, the player and the
 * avatar; Become changes the look, and Step and Run let frames pass. Tests set input or player
 * state first, let time pass, and then read the avatar.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class AvatarTests : IDisposable
{
    private const int Wave = 1;

    /// <summary>
    /// Each row gives a look, whether a model can be built for it, and the height of the tag. The
    /// tag floats 0.4 above the top: a block is 1 high, hence 1.4, and without a model 0.4 remains.
    /// The 900 in a scale must not be applied as it stands, and unknown equipment leaves the plain
    /// height of 2.15.
    /// </summary>
    private static readonly (NetworkMsgPlayerAppearanceData Look, bool HasModel, float Tag)[] _looks =
    [
        (new NetworkMsgPlayerAppearancePlayer(), true, 2.15f),
        (new NetworkMsgPlayerAppearancePlayer { scale = "1,1,1,1,1.5,1,1,1,1,1,1.5,1" }, true, 2.78f),
        (new NetworkMsgPlayerAppearancePlayer { scale = "1,1,1,1,900,1,1,1,1,1,1,1" }, true, 2.528f),
        (new NetworkMsgPlayerAppearancePlayer { mobRiding = "Banner", skin = "?", helmet = -7 }, true, 2.15f),
        (new NetworkMsgPlayerAppearanceModern { modelName = "Biker" }, true, 2.1f),
        (new NetworkMsgPlayerAppearanceModern { modelName = "Nobody" }, false, 0.4f),
        (new NetworkMsgPlayerAppearanceHuman { mob = "Pig" }, false, 0.4f),
        (new NetworkMsgPlayerAppearanceOthers { mob = "Cape" }, false, 0.4f),
        (new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Grass }, false, 1.4f),
    ];

    private readonly ViewWorld _view = new();

    private TpvController Body => _view.Avatar;
    private Avatar Avatar => Body.Avatar;

    public void Dispose() => _view.Dispose();

    [Fact]
    public void TheTagStandsAboveWhateverCanBeBuilt() => Assert.All(_looks, row =>
    {
        _view.Become(row.Look);

        Assert.Equal(row.HasModel, Avatar.Model != null);
        Assert.Equal(row.Tag, Body.Hud.localPosition.Y, 0.001f);
        // A player has a shadow even when no model could be built.
        Assert.NotEmpty(VEShadowsManager.GetShadow(_view.Player));
    });

    [Fact]
    public void OfTagsThatOverlapTheNearestIsOnTop()
    {
        // Two near and two far tags, each pair close together. All four depths must differ and
        // fall with the distance, so even at 60 and 61 the nearer tag wins.
        int[] depths = [.. new[] { 4, 4.5f, 60, 61 }.Select(DepthAt)];
        Assert.Equal(depths.Distinct().OrderDescending(), depths);

        int DepthAt(float distance)
        {
            var tag = _view.Player.CreateChild<PlayerHud>("Tag");
            tag.localPosition = new Vector3(0, 0, distance);
            tag.LookAtTransform(_view.Player);
            return tag.GameObject.GetComponent<WidgetPanel>()!.Depth;
        }
    }

    [Fact]
    public void ALoopedEmoteContinuesUntilThePlayerMoves()
    {
        _view.Player.PlayEmotion(Wave, looped: true);
        _view.Run(12);
        Assert.Equal(Wave, Body.PlayingEmotion);
        // The usual model is hidden while an emote plays, and must return when the emote ends.
        Assert.False(Avatar.Model!.active);

        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_V, 1);
        _view.Step();
        Assert.Null(Body.PlayingEmotion);
        Assert.True(Avatar.Model.active);
    }

    [Fact]
    public void ADancerWhoDiesFallsAndStaysDown()
    {
        _view.Player.PlayEmotion(EmoteClips.FirstDance, looped: true);
        _view.Player.killedBy = "somebody";
        _view.Run(4);
        // Changing clothes on a dead player must neither stand the body up nor bring the shadow
        // back.
        _view.Player.ChangeClothes(new NetworkMsgPlayerAppearancePlayer { chestplate = 1 });
        _view.Run(4);

        // Either fall is accepted, since the test does not control which one is played.
        Assert.True(Body.PlayingEmotion is EmoteClips.FallBackward or EmoteClips.FallForward);
        Assert.Empty(VEShadowsManager.GetShadow(_view.Player));
    }

    [Fact]
    public void AnAnimalTumblesOntoTheGroundAndItsTagStaysUpright()
    {
        _view.Become(new NetworkMsgPlayerAppearanceOthers { mob = "Pig" });
        _view.Player.killedBy = "somebody";
        Body.DoPlayDeadAnimation();
        Assert.Equal(20, ParticlesManager.instance.DelayedParticles.Count);

        _view.Run(1.3);
        // The body has tipped by 80 degrees, so the vertical part of its up direction is cos 80°,
        // about 0.17.
        Assert.Equal(MathF.Cos(float.DegreesToRadians(80)), Avatar.Model!.up.Y, 0.001f);
        // The lowest point of the tilted body must rest on the floor, neither sunk in nor
        // floating.
        Assert.Equal(TestWorld.Floor, Bounds.Of(Avatar.Model.GameObject).Min.Y, 0.01f);
        Assert.Equal(1, Body.Hud.up.Y, 0.001f);
    }

    [Theory]
    [InlineData(WeaponId.IronShovel)]
    [InlineData(WeaponId.Bow)]
    public void AHumansAttackAnimationLastsUntilTheHit(int weapon)
    {
        _view.Become(new NetworkMsgPlayerAppearanceModern { modelName = ItemHumansManager.GetItemHumans().First().name });
        _view.Player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(weapon));
        Playground.Hold<ButtonAttack>();
        _view.Run(0.1);
        Playground.Hold<ButtonAttack>(false);

        // The button was let go after 0.1 s, yet the attack must still run at 0.9 s and be over at
        // 1.25 s. The animation decides its length, not the button.
        _view.Run(0.8);
        Assert.True(Avatar.IsAttacking);
        _view.Run(0.35);
        Assert.False(Avatar.IsAttacking);
    }

    [Fact]
    public void AJumpOnTheSpotDoesNotTurnTheBody()
    {
        _view.Become(new NetworkMsgPlayerAppearancePlayer());
        InputsManager.SetButtonValue(nameof(ButtonJump), true);
        _view.Run(0.4);

        // Proves that the player is in the air, without which the check of the direction would
        // mean nothing.
        Assert.True(_view.Player.position.Y > TestWorld.Floor + 0.2f);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitZ, Avatar.Model!.forward), 0.001f);
    }

    [Fact]
    public void ADisguiseOfAnUnknownBlockShowsNothing()
    {
        var model = new GameObject("disguise").AddComponent<PlayerModelBlock>();
        // No block has been set yet, so asking for Moving ends in Invalid. The id must come before
        // the status, as below.
        model.status = PlayerModelBlockStatus.Moving;
        Assert.Equal(PlayerModelBlockStatus.Invalid, model.status);

        model.id = BlockId.Grass;
        model.status = PlayerModelBlockStatus.Static;
        model.DoUpdatePerFrame(Vector3.UnitX);
        // The block is centred in x and z and stands on its base. In the Static state the UnitX
        // passed in does not shift it.
        Assert.Equal(new Bounds(new(-0.5f, 0, -0.5f), new(0.5f, 1, 0.5f)), Bounds.Of(model.GameObject));
    }
}
