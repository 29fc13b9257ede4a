/*
 * Checks the emotes of a model that imitates a player figure: their clips and prices, how they
 * play and end, and how the model takes over proportions and armour. For each test the constructor
 * starts the game in a new scene, puts both figures on one stand and copies the player's
 * properties to the model. Tests that change the player afterwards copy the properties again
 * before they look at the model.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class EmoteTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly MobPlayer _player;
    private readonly EmotionModel _model;

    public EmoteTests()
    {
        Startup.Run();
        var stand = new GameObject("stand").Transform;
        _player = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(stand);
        _model = EmotionsManager.CreateInstance(stand);
        _model.DuplicateProperties(_player);
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void EachEmoteHasTheClipOfItsName()
    {
        Assert.Equal(80, EmotionsManager.Emotions.DistinctBy(emote => emote.id).Count());
        // The lookup by id throws if an emote has no clip, so this also proves that none is
        // missing.
        Assert.All(EmotionsManager.Emotions, emote => Assert.Equal(emote.DisplayName, EmoteClips.ById[emote.id].Name));
    }

    [Fact]
    public void PricedGestureIsAvailableOnceItIsBought()
    {
        var emotes = EmotionsManager.Emotions.ToDictionary(emote => emote.id);
        Assert.Equal(13 + 42, emotes.Values.Count(emote => emote.IsAvailable));
        Assert.Equal((320, false), (emotes[34].price, emotes[34].IsAvailable));

        // The dictionary was filled before the purchase, so the entry already held has to report
        // the change.
        VEPlayerData.Items.PurchaseEmotion(34);

        Assert.True(emotes[34].IsAvailable);
    }

    /// <summary>
    /// The model is examined 0.5 and 3.5 seconds into each round. Emote 1 ends between the two,
    /// emote 77 before the first, and FallForward is still not finished at the second.
    /// </summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(EmoteClips.FallForward, false, false)]
    [InlineData(77, true, true)]
    public void EmotesFinishAndCanBePlayedAgain(int id, bool isOverAtOnce, bool isOverLater)
    {
        _model.PlayAnimation(id);
        // The second round begins with ResetAnimation alone, which must start the same emote over
        // without another PlayAnimation.
        for (var round = 0; round < 2; round++)
        {
            Assert.False(_model.IsFinished());
            _scene.Run(0.5);
            Assert.Equal(isOverAtOnce, _model.IsFinished());
            _scene.Run(3);
            Assert.Equal((isOverLater, id), (_model.IsFinished(), _model.GetAnimationId()));
            _model.ResetAnimation();
        }
    }

    [Fact]
    public void WaveRaisesTheRightArmOfAFigureThatLooksForward()
    {
        _model.PlayAnimation(1);
        _scene.Run(0.55);

        var hand = _model.Transform.FindBelow("low_right_arm_end")!.Position;
        // The figure looks along negative Z with Y up, so its right side lies at positive X.
        Assert.True(hand is { X: > 0.4f, Y: > 1.2f }, $"{hand}");
        Assert.True(_model.Transform.FindBelow("head")!.Forward.Z < -0.9f);
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(1.5f, 1.5f, 0.6f)]
    [InlineData(0.6f, 1, 1.6f)]
    public void FigureHasTheHeightOfThePlayers(float head, float body, float legs)
    {
        _player.SetScales(new Vector3(head), new Vector3(body), Vector3.One, new Vector3(legs));

        // The constructor copied the player before it was scaled, so the new proportions need
        // another copy.
        _model.DuplicateProperties(_player);

        var (expected, shown) = (Bounds.Of(_player.GameObject), Bounds.Of(RendererOf("player").Pose()));
        Assert.Equal(expected.Min.Y, shown.Min.Y, 0.04f);
        Assert.Equal(expected.Max.Y, shown.Max.Y, 0.04f);
    }

    [Fact]
    public void ArmourIsShownForAsLongAsThePlayerWearsIt()
    {
        _player.SetEquipedArmor(ArmorPart.Boots, ItemDefaultArmorsManager.Armors[ArmorPart.Boots][0]);

        _model.DuplicateProperties(_player);

        Assert.Equal((true, false), (RendererOf("armor_feet").IsVisible, RendererOf("armor_helmet").IsVisible));
        Assert.Equal(0, Bounds.Of(RendererOf("armor_feet").Pose()).Min.Y, 0.1f);
        // Setting a skin must hide the armour by itself, although the player still wears the
        // boots.
        _model.SetSkin(_player.skinTexture);
        Assert.False(RendererOf("armor_feet").IsVisible);
    }

    private SkinnedMeshRenderer RendererOf(string part) =>
        _model.Transform.Find(part)!.GameObject.GetComponent<SkinnedMeshRenderer>()!;
}
