/*
 * Checks rules that hold across the kinds of creatures, then the pool that lends models and the
 * poses of single kinds. The broad tests go through ItemMobsManager.Metas by way of OneOfEach, so
 * a newly listed kind is covered without a new test. The others take a model with Get, or pose it
 * directly with setRotationAngles where no update should interfere. Expected angles are written
 * out as numbers, so a changed pose has to be changed here too.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class CreatureTests : MobScene
{
    [Fact]
    public void EveryKindIsNamedAfterItsClassAndHasSkinsThatFit()
    {
        // The count is fixed, so adding or removing a kind means changing it here. DistinctBy
        // makes a name used twice count once.
        Assert.Equal(58, ItemMobsManager.Metas.DistinctBy(kind => kind.mobName).Count());
        Assert.All(ItemMobsManager.Metas, kind =>
        {
            Assert.Equal($"Mob{kind.mobName}", kind.type.Name);
            var skins = ItemSkinsManager.GetAllLocalSkins(kind.mobName);
            Assert.NotEmpty(skins);
            Assert.All(skins, skin => Assert.True(kind.IsValidSkin(skin.skin) && skin.icon != null, skin.name));
        });
    }

    [Fact]
    public void CreaturesWithFeetStandOnTheGroundAndHaveTheirDeclaredHeight()
    {
        foreach (var mob in OneOfEach().Where(mob => mob is not MobDrifter))
        {
            // One update at speed zero puts the creature into its standing pose before it is
            // measured.
            Walk(mob, 0, 1);
            // Measured from the corners in the world and not from the parts' boxes, which would
            // come out too large for tilted parts.
            var bounds = Bounds.Of([.. mob.GameObject.GetComponentsBelow<MeshRenderer>().SelectMany(Corners)]);
            Assert.True(Math.Abs(bounds.Min.Y) < 0.12f, $"{mob.meta.mobName} ends at {bounds.Min.Y}");
            Assert.True(Math.Abs(bounds.Size.Y - mob.meta.totalHeight) < 0.1f, $"{mob.meta.mobName} is {bounds.Size.Y} high");
        }
    }

    [Fact]
    public void NoKindAllocatesWhileItWalks()
    {
        foreach (var mob in OneOfEach())
        {
            // Two updates beforehand keep what is allocated once, at the first steps, out of the
            // measurement. The count is for this thread alone, and the message below is built
            // after it was taken.
            Walk(mob, 3.4f, 2);
            var before = GC.GetAllocatedBytesForCurrentThread();
            Walk(mob, 3.4f, 20);
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            Assert.True(allocated == 0, $"{mob.meta.mobName} allocates {allocated} bytes");
        }
    }

    [Fact]
    public void HeightsDoNotDependOnWhereTheFirstModelIsShown()
    {
        // Stage is enlarged and tilted before a model is taken, so a height measured in the world
        // instead of in the model would be far off.
        Stage.LocalScale = new Vector3(300);
        Stage.LocalEuler = new Vector3(30, 0, 0);
        Assert.Equal(1.05f, Get<MobCow>().meta.headHeight, 0.01f);
        Assert.Equal(VEConfiguration.humanPlayerEyeHeight, Get<MobCitipati>().meta.headHeight);
    }

    [Fact]
    public void ThePoolLendsNoModelTwiceAndForgetsDestroyedOnes()
    {
        // A model that is merely inactive is still on loan, so the second call must not return it.
        // Only Release makes a model available again.
        var hidden = Get<MobPig>();
        hidden.active = false;
        var second = Get<MobPig>();
        Assert.NotSame(hidden, second);

        ItemMobsManager.Release(second);
        Assert.Same(second, Get<MobPig>());
        // Destroying Stage takes the models below it along without a Release, and the pool must
        // still hand out a living one.
        Stage.GameObject.Destroy();
        Assert.False(ItemMobsManager.GetMeta<MobPig>().Get().IsDestroyed);
    }

    [Fact]
    public void AnAwardIsListedOnceItIsWon()
    {
        var tree = ItemMobsManager.GetMeta<MobTree>();
        Assert.Equal((false, false), (tree.IsVisible, tree.IsAvailable));
        VEPlayerData.PurchaseMob("Tree");
        Assert.Equal((true, true), (tree.IsVisible, tree.IsAvailable));
    }

    [Fact]
    public void ADogInThePreviewWalksSitsAndLiesInTurn()
    {
        var release = ItemMobsManager.GetMeta<MobBeagle>().ShowInPreview(Stage, Stage);
        var dog = Stage.Children[0].GameObject.GetComponent<MobBeagle>()!;
        // With this second and the 0.1 + 2.9 seconds of each pass, the poses are checked 1.1, 4.1,
        // 7.1 and 10.1 seconds after the start. The leg is read twice, 0.1 seconds apart, because
        // it moves only while the dog stands.
        Game.Run(1);
        foreach (var position in (DogPosition[])[DogPosition.STANDING, DogPosition.SITTING, DogPosition.PRONE,
            DogPosition.STANDING])
        {
            var leg = dog.Part("legLR").rotateAngleX;
            Game.Run(0.1);
            Assert.Equal(position, dog.dogAnimation);
            Assert.Equal(position == DogPosition.STANDING, leg != dog.Part("legLR").rotateAngleX);
            Game.Run(2.9);
        }
        release();
        Assert.Equal(0, dog.Part("legLR").rotateAngleX);
    }

    [Fact]
    public void TheJointsOfATailMeetAtTheirEdges()
    {
        var tip = Get<MobJRT>().Part("tail2");
        AssertNear(new Vector3(0, 0.021955f, 1.853464f), tip.rotationPoint, 1e-4f);
        Assert.Equal(0.297439f, tip.rotateAngleX, 1e-4f);
        Assert.Equal(-1.437732f + MathF.PI / 2, Get<MobBMDog>().Part("tail").rotateAngleX, 1e-4f);
    }

    [Fact]
    public void TurtleAndLizardSwimInWaterAndWalkAgainOnLand()
    {
        var meta = new MapMetaRemote("pond");
        var pond = new Map();
        // The pond is a single block of water, so x = 5.5 lies in it and x = 9.5 beside it. The
        // same two models visit both places in this order, which shows that the swimming pose is
        // undone on land.
        pond.SetBlock(5, 200, 5, TestBlocks.Water);
        Game.Finish(MapsManager.instance.DoLoadRemoteMap(meta, pond));
        MapsManager.instance.ShowMap(meta);
        var turtle = Get<MobTurtle>();
        var lizard = Get<MobKomodo>();
        foreach (var (x, paddle, back) in ((float, float, float)[])[(5.5f, -1.2f, 17), (9.5f, 0, 13)])
        {
            Stage.Position = new Vector3(x, 200.2f, 5.5f);
            Walk(turtle, 0, 1);
            Walk(lizard, 0, 1);
            Assert.Equal((paddle, back), (turtle.Part("Leg1").rotateAngleY, lizard.Part("Chest").rotationPointY));
        }
    }

    [Fact]
    public void PosesHaveTheirNumbers()
    {
        Assert.Equal(0.9353982f, Posed<MobBat>(0, 0).Part("batBody").rotateAngleX, 1e-4f);
        Assert.Equal(MathF.PI / 4, Posed<MobBaryonyx>(1.5f, 0).Part("TailPiece6").rotateAngleY, 1e-4f);
        Assert.Equal(1.7278761f + MathF.PI / 4, Posed<MobOcelot>(0, 1).Part("ocelotTail2").rotateAngleX, 1e-4f);
        Assert.Equal(-0.7853982f + 0.4f, Posed<MobSpider>(0, 1).Part("spiderLeg2").rotateAngleY, 1e-4f);
        AssertNear(new Vector3(9, -1, 0), Blaze(0).rotationPoint);
        // The stick circles at a distance of 9 and has made a quarter turn by age 5. Its height is
        // the cosine of a quarter of the age, less 2: -1 at age 0 and cos(1.25) - 2 here.
        AssertNear(new Vector3(0, MathF.Cos(1.25f) - 2, -9), Blaze(5).rotationPoint);
        Assert.Equal(0.4f, Posed<MobEnderman>(0, 1).bipedRightLeg.rotateAngleX);
        Assert.Equal(0.7f, Posed<MobVillager>(0, 1).Part("rightVillagerLeg").rotateAngleX, 1e-4f);

        MobRenderer Blaze(float age)
        {
            var blaze = new ItemMob<MobBlaze>(DrifterShapes.Blaze).GetMoveable(Stage)!;
            blaze.setRotationAngles(0, 0, age);
            return blaze.Part("blazeStick0");
        }

        T Posed<T>(float phase, float amount) where T : MobBaseMoveable
        {
            var mob = Get<T>();
            mob.setRotationAngles(phase, amount, 0);
            return mob;
        }
    }

    /// <summary>
    /// A renderer without a mesh contributes no corners.
    /// </summary>
    private static IEnumerable<Vector3> Corners(MeshRenderer part) =>
        part.Mesh?.Vertices.ToArray().Select(vertex => part.Transform.ToWorld(vertex.Position)) ?? [];

    /// <summary>
    /// Lazy: a model is made when the loop reaches it, and kinds that yield no moveable model are
    /// skipped.
    /// </summary>
    private IEnumerable<MobBaseMoveable> OneOfEach() =>
        ItemMobsManager.Metas.Select(kind => kind.GetMoveable(Stage)).OfType<MobBaseMoveable>();
}
