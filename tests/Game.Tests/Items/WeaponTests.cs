/*
 * Checks how weapons are bought and used up, how their models sit in the hand, and how moving
 * textures are played. Models are shown under one hand node and taken away by the action that
 * ShowInHand or ShowInHandFpv returns. The texture tests advance the scene's time and compare the
 * offsets of materials.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class WeaponTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Transform _hand = new GameObject("Hand").Transform;

    public WeaponTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void APackageAddsUpAndASingleWeaponIsOwnedOnce()
    {
        var arrow = ItemWeaponsManager.GetWeapon(WeaponId.Arrow);
        var bow = ItemWeaponsManager.GetWeapon(WeaponId.Bow);

        foreach (var weapon in new[] { arrow, arrow, bow, bow })
            weapon.Purchase();
        // Two packages of 100 arrows less 5 leave 195, while the second purchase of the bow adds
        // nothing. Consuming 500 of the 195 then stops at 0.
        arrow.Consume(5);
        Assert.Equal((195, 1), (arrow.Count, bow.Count));

        arrow.Consume(500);
        Assert.Equal((0, false), (arrow.Count, arrow.IsAvailable));
    }

    [Fact]
    public void AnUnknownNumberGivesTheFreeShovel()
    {
        var weapon = ItemWeaponsManager.GetWeapon(80001);
        // The shovel is available with a count of 0, so a weapon's availability does not rest on
        // its count alone.
        Assert.Equal((WeaponId.IronShovel, 0, true), (weapon.id, weapon.Count, weapon.IsAvailable));
    }

    [Fact]
    public void EverythingReachesIntoTheFistAndIsTakenAwayAgain()
    {
        VEItem[] items = [.. ItemWeaponsManager.Weapons2D, .. ItemWeaponsManager.Weapons3D, .. ItemGunsManager.GunsById.Values];
        Assert.All(items, item =>
        {
            var release = item.ShowInHand(_hand, new MobMotor(new MobPlayer()))!;
            var model = Bounds.Of(_hand.GameObject);
            Assert.NotNull(item.icon);
            // The model has to come within 2 units of the fist at the origin, and its diagonal
            // must be of a plausible length.
            Assert.InRange(model.DistanceTo(Vector3.Zero), 0, 2);
            Assert.InRange(model.Size.Length(), 4, 45);

            release();
            Assert.Empty(_hand.GameObject.GetComponentsBelow<MeshRenderer>());
        });
    }

    [Fact]
    public void AMovingTextureIsPlayedFromTheTopOnAllItsMaterialsUntilTheyAreGivenBack()
    {
        // At 16 by 64 the texture holds four square frames, each a quarter of its height, and the
        // top one is at offset 0.75.
        var source = new Model3DMaterial(new Model3DTexture(), new Texture(16, 64));
        var (first, second) = (source.CreateMaterial(), source.CreateMaterial());
        var offsets = new List<float>();
        // Given back before the first update, so its offset has to remain at 0.75 to the end.
        source.DestroyMaterial(second);
        for (var step = 0; step < 5; step++)
        {
            offsets.Add(first.TextureOffset.Y);
            _scene.Run(0.2);
            source.UpdateMaterial();
            // A second update at the same moment must not skip a frame, as several holders may ask
            // for it.
            source.UpdateMaterial();
        }

        // Each 0.2 seconds goes one frame down, and after the lowest at 0 it starts again from the
        // top.
        Assert.Equal([0.75f, 0.5f, 0.25f, 0, 0.75f], offsets);
        Assert.Equal((new Vector2(1, 0.25f), 0.75f), (second.TextureScale, second.TextureOffset.Y));
    }

    [Fact]
    public void ASolidWeaponMovesWhileItIsHeld()
    {
        var release = ItemWeaponsManager.GetWeapon(2008).ShowInHandFpv(_hand)!;
        var material = _hand.GameObject.GetComponentsBelow<MeshRenderer>().Single().Material!;
        var start = material.TextureOffset;
        _scene.Run(0.3);
        var last = material.TextureOffset;
        // After the release time goes on for another 0.3 seconds, but the material must stay where
        // it was.
        release();
        _scene.Run(0.3);

        Assert.NotEqual(start, last);
        Assert.Equal(last, material.TextureOffset);
    }

    [Fact]
    public void ATextureThatAModelNamesTwiceFillsBothItsParts()
    {
        var (iron, stone) = (TextureOf("iron_sword"), TextureOf("stone_sword"));
        var materials = ItemDefault3DsManager.GetMaterials(VEPool<VERenderer>.instance.Get(_hand), [iron, iron, stone]);
        // The result keeps one entry for each part of the model, in order, and equal textures
        // share one material.
        Assert.Equal([materials[0], materials[0], materials[2]], materials);
        Assert.NotSame(materials[0].Texture, materials[2].Texture);

        static Model3DTexture TextureOf(string path) => new() { pack = "town_guard", path = path };
    }
}
