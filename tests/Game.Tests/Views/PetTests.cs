/*
 * Checks where pets end up and which pose or model they show while a view world runs. Each test
 * adopts a pet at a given distance from the player along x, then steps the pet and the world
 * together frame by frame. Positions are compared with a tolerance because movement is simulated.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PetTests : IDisposable
{
    private readonly ViewWorld _view = new();

    public void Dispose() => _view.Dispose();

    /// <summary>
    /// A pet 2.9 away stays there, one 6 away walks up until 2.7 are left, and one 8.1 away lands
    /// on its owner.
    /// </summary>
    [Theory]
    [InlineData(2.9f, 2.9f)]
    [InlineData(6, 2.7f)]
    [InlineData(8.1f, 0)]
    public void APetRestsNearItsOwnerAndComesFromAfar(float away, float afterwards)
    {
        var pet = Adopt<PetLocal>("Beagle", away);
        Run(pet, 3);

        Assert.Equal(afterwards, Vector3.Distance(pet.position, _view.Player.position), 0.15f);
    }

    [Fact]
    public void ADogSitsDownAfterASecondAndClimbsAfterItsOwner()
    {
        var pet = Adopt<PetLocal>("Beagle", away: 2);
        var dog = (MobDogBase)pet.petMob!;
        // The two runs put the checks at 0.9 and 1.1 seconds, on either side of the full second.
        Run(pet, 0.9);
        Assert.Equal(DogPosition.STANDING, dog.dogAnimation);
        Run(pet, 0.2);
        Assert.Equal(DogPosition.SITTING, dog.dogAnimation);

        _view.World.Fill(10, TestWorld.Floor, 23, 30, TestWorld.Floor, 35, new DataBlock(1));
        // The owner now stands on the new layer, one block up and 7 along z. That is about 7.3
        // from the dog, less than the 8.1 that makes a pet jump, so the dog has to climb.
        _view.Player.Teleport(ViewWorld.Start + new Vector3(0, 1, 7));
        Run(pet, 0.1);
        Assert.Equal(DogPosition.STANDING, dog.dogAnimation);
        Run(pet, 2);
        Assert.Equal(TestWorld.Floor + 1, pet.position.Y, 0.01f);
    }

    /// <summary>
    /// The NaN case can leave 0 only if remotePosition has become finite again, because a distance
    /// to NaN is NaN.
    /// </summary>
    [Theory]
    [InlineData(5, 3.3f)]
    [InlineData(10, 0)]
    [InlineData(float.NaN, 0)]
    public void ARemotePetGlidesOrJumpsToItsReceivedPosition(float away, float left)
    {
        var pet = Adopt<PetRemote>("Beagle", away: 0);
        pet.remotePosition = pet.position;
        pet.remotePosition += new Vector3(away, 0, 0);
        Run(pet, 0.5);

        Assert.Equal(left, Vector3.Distance(pet.position, pet.remotePosition), 0.06f);
    }

    [Fact]
    public void APetChangesItsKindAndIgnoresUnknownNames()
    {
        var pet = Adopt<PetRemote>("Beagle", away: 1);
        pet.RefreshPetModel(NetworkMsgPlayerAppearanceData.RarePet, ItemPetAnimatorsManager.GetItemPets()[0].name, "Ada");
        Assert.Equal((false, true), (pet.petMob != null, pet.petAnimator != null));

        pet.RefreshPetModel("Banner", null, "Ada");
        Run(pet, 0.1);
        Assert.Equal((false, false), (pet.petMob != null, pet.petAnimator != null));
    }

    private T Adopt<T>(string kind, float away) where T : PetBase, new()
    {
        var pet = PetsManager.CreatePet<T>();
        pet.position = _view.Player.position + new Vector3(away, 0, 0);
        pet.active = true;
        pet.RefreshPetModel(kind, null, "Ada");
        return pet;
    }

    private void Run(PetBase pet, double seconds)
    {
        // A fraction of a frame rounds up: a product of 5.4 gives six frames.
        for (var frame = 0; frame < seconds * Time.FramesPerSecond; frame++)
        {
            pet.UpdatePetPerFrame(_view.Player);
            _view.Step();
        }
    }
}
