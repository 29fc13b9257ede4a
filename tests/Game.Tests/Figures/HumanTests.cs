/*
 * Checks the figures of humans and pets: their models, gait, gaze, attacks, death, mounts and idle
 * behaviour. For each test the constructor starts the game in a new scene and borrows a Biker for
 * a stand at the origin. Figures are lent by the item of their kind and handed back to its
 * manager, which may lend the same object again. Tests of movement go through Pose, which repeats
 * one input for many frames so that gradual turns have settled before anything is measured.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class HumanTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Transform _stand;
    private readonly HumanAnimatorController _human;

    public HumanTests()
    {
        Startup.Run();
        _stand = new GameObject("stand").Transform;
        _human = ItemHumansManager.GetItemHuman("Biker")!.GetUnusedHuman(_stand)!;
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void EveryHumanAndPetHasAModelThatStandsOnTheGround()
    {
        // The casts give humans and pets a common type, so that both lists can be joined and
        // measured alike.
        var models = ItemHumansManager.GetItemHumans().Select(item => (item.name, (AnimatedFigure?)item.GetUnusedHuman(_stand)))
            .Concat(ItemPetAnimatorsManager.GetItemPets().Select(item => (item.name, (AnimatedFigure?)item.GetUnusedPet(_stand))))
            .ToList();

        Assert.Equal(41 + 16, models.Count);
        Assert.All(models, model => Assert.InRange(Bounds.Of(model.Item2!.GameObject).Min.Y, -0.04f, 0.02f));
        Assert.Null(new ItemHuman("Nobody").GetUnusedHuman(_stand));
    }

    /// <summary>
    /// A speed of 3 gives a gait value of 0.6, a fifth. The diagonal (3, 3) has the length 4.243, a
    /// fifth of which is 0.849, all of it forward because the body has turned by 45 degrees. In the
    /// last row the tiny sideways part decides to which side the body turns while walking
    /// backwards.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0, 0.6f, 0)]
    [InlineData(3, 3, 0, 0.849f, 45)]
    [InlineData(-3, 0, -0.6f, 0, -45)]
    [InlineData(0.001f, -3, 0, -0.6f, 45)]
    public void MovingSetsTheGaitAndTurnsTheBody(float x, float z, float velocityX, float velocityZ, float bodyYaw)
    {
        Pose(new Vector3(x, 0, z), Vector2.Zero);

        Assert.Equal("Move", _human.Animator.GetState());
        Assert.Equal(velocityX, _human.Animator.GetFloat("VelocityX"), 0.001f);
        Assert.Equal(velocityZ, _human.Animator.GetFloat("VelocityZ"), 0.001f);
        Assert.Equal(bodyYaw, YawOf(_human), 0.1f);
    }

    /// <summary>
    /// The body may lag behind the look by 45 degrees: a yaw of 40 leaves it at 0, while 100 drags
    /// it to 100 - 45 = 55.
    /// </summary>
    [Theory]
    [InlineData(40, 0)]
    [InlineData(100, 55)]
    public void LookDragsTheBodyAlongAndTurnsTheHead(float yaw, float bodyYaw)
    {
        Pose(Vector3.Zero, new Vector2(300, yaw));

        var head = _human.Model.FindBelow("Head")!;
        Assert.Equal(bodyYaw, YawOf(_human), 0.1f);
        // A pitch of 300 degrees is the same as -60, which means 60 degrees upwards. Divided by 45
        // this gives 1.333, so the value is not capped at 1.
        Assert.Equal(60f / 45, _human.Animator.GetFloat("HeadVert"), 0.001f);
        Assert.Equal(yaw, YawOf(head), 12f);
        Assert.True(head.Forward.Y > 0.6f);
    }

    [Fact]
    public void AttackBlocksTheNextUntilItHasEnded()
    {
        Action[] attacks =
        [
            _human.PlayAttackAnimationUnArmed, _human.PlayAttackAnimationArmed, _human.PlayAttackAnimationBow,
            _human.PlayAttackAnimationThrow,
        ];
        // One figure serves for all four attacks, because each is over 0.8 seconds after its
        // start, before the next begins.
        foreach (var attack in attacks)
        {
            attack();
            _scene.Run(0.1);
            Assert.False(_human.CanPlayAnimation());
            _scene.Run(0.7);
            Assert.True(_human.CanPlayAnimation());
        }
    }

    [Fact]
    public void TheDeadStayDownUntilTheirModelIsBorrowedAgain()
    {
        _human.PlayDeadAnimation();
        // Two seconds of movement after death must not raise the figure.
        Pose(Vector3.UnitZ, Vector2.Zero);
        Assert.True(Bounds.Of(_human.GameObject).Max.Y < 0.9f);

        // This attack is started just before the return, so that the last check would notice if it
        // still blocked the next borrower.
        _human.PlayAttackAnimationThrow();
        ItemHumansManager.ReleaseHuman(_human);
        Assert.Same(_human, ItemHumansManager.GetItemHuman("Biker")!.GetUnusedHuman(_stand));
        Assert.True(Bounds.Of(_human.GameObject).Max.Y > 1.7f);
        _scene.Run(0.1);
        Assert.True(_human.CanPlayAnimation());
    }

    [Fact]
    public void ModelThatItsOwnerHidesIsNotLentToAnother()
    {
        // The figure is only hidden and not released, so it still belongs to its borrower.
        _human.active = false;

        Assert.NotSame(_human, ItemHumansManager.GetItemHuman("Biker")!.GetUnusedHuman());
    }

    [Theory]
    [InlineData("Unicorn")]
    [InlineData("Cape")]
    [InlineData("")]
    public void MountIsKeptForItsKindAndGoneForWhatCannotBeRidden(string other)
    {
        _human.SetEquipedRiding("Horse", "");
        var horse = _human.GameObject.GetComponentsBelow<MobBase>().Single();
        // The same kind with another second argument must keep the mob found above, which is why
        // that very object is checked for being active.
        _human.SetEquipedRiding("Horse", "unknown");
        Pose(Vector3.UnitZ, Vector2.Zero);
        Assert.Equal(("Ride", true), (_human.Animator.GetState(), horse.active));
        Assert.Equal(horse.meta.asRidingSaddlePos.Y, _human.Model.FindBelow("Hips")!.Position.Y, 0.2f);

        _human.SetEquipedRiding(other, "");

        Assert.Equal((false, false, Vector3.Zero), (_human.IsRiding, horse.active, _human.Model.LocalPosition));
    }

    /// <summary>
    /// Rest time is divided into spans of two seconds: 1.5 falls into the first, 2.5 into the
    /// second, where the pet eats, and 4.5 into the third.
    /// </summary>
    [Theory]
    [InlineData(1.5f, "Rest")]
    [InlineData(2.5f, "Eat")]
    [InlineData(4.5f, "Rest")]
    public void RestingPetEatsEveryOtherTwoSeconds(float restTime, string state)
    {
        var pet = ItemPetAnimatorsManager.GetItemPet("Duck")!.GetUnusedPet(_stand)!;

        pet.PlayIdleAnimation(restTime);
        _scene.Run(0.1);

        Assert.Equal(state, pet.Animator.GetState());
    }

    [Fact]
    public void EveryPetCallsWhenItComesToAHalt() => Assert.All(ItemPetAnimatorsManager.GetItemPets(), item =>
    {
        var pet = item.GetUnusedPet(_stand)!;
        pet.PlayMoveAnimation(running: false);
        _scene.Run(0.1);
        Assert.Equal("Move", pet.Animator.GetState());
        // The number of frames until the halt is left open. What matters is that the first state
        // after Move is Call.
        while (pet.Animator.GetState() == "Move")
        {
            pet.PlayIdleAnimation(restTime: 0);
            _scene.Run(0.1);
        }
        Assert.Equal("Call", pet.Animator.GetState());
        Assert.NotNull(Resources.Bytes($"Sounds/pet_{item.name}.wav"));
        ItemPetAnimatorsManager.ReleasePet(pet);
    });

    [Fact]
    public void NoPetDigsItsHeadIntoTheGround()
    {
        Assert.All(ItemPetAnimatorsManager.GetItemPets(), item =>
        {
            var pet = item.GetUnusedPet(_stand)!;
            for (var frame = 0; frame < 90; frame++)
            {
                pet.PlayIdleAnimation(2);
                // The animator is advanced directly, without running the scene, and the head is
                // measured in each of the 90 poses, since any of them could be the lowest.
                pet.Animator.Advance(Time.Delta);
                var head = pet.Model.FindBelow(PetJoints.Head)!;
                var corners = head.GameObject.GetComponent<MeshRenderer>()!.Mesh!.Vertices.ToArray();
                Assert.True(corners.Min(corner => head.ToWorld(corner.Position).Y) > -0.02f, item.name);
            }
        });
    }

    /// <summary>
    /// Gives the angle around the Y axis in degrees: 0 towards positive Z, and positive towards
    /// positive X.
    /// </summary>
    private static float YawOf(Transform node) => Rotation.SignedAngle(Vector3.UnitZ, node.Forward, Vector3.UnitY);

    private void Pose(Vector3 velocity, Vector2 look)
    {
        for (var frame = 0; frame < 120; frame++)
        {
            _human.UpdateHumanPoser(velocity.Length(), velocity, look);
            _scene.Run(Time.RealDelta);
        }
    }
}
