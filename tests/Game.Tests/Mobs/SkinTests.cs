/*
 * Checks the way of a skin from its image to the model that wears it: which sizes are accepted,
 * how remote and own skins are stored, and how icons and texture coordinates come out. Remote
 * skins enter as messages built by Message, own ones through AddSkinCustomized or the skins
 * folder. Pixel rows count from the bottom, so row 63 is the top one of a 64 x 64 skin.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SkinTests : MobScene
{
    private static readonly Color32 _red = new(255, 0, 0);

    /// <summary>
    /// The right proportions are not enough. A cape of 66 x 51 is three times 22 x 17 and fits,
    /// while 88 x 68, four times that, does not. Each size has to get the same answer as a remote
    /// skin and as an own one.
    /// </summary>
    [Theory]
    [InlineData("Player", 64, 32, true)]
    [InlineData("Player", 192, 192, true)]
    [InlineData("Player", 96, 48, false)]
    [InlineData("Player", 64, 128, false)]
    [InlineData("Player", 320, 320, false)]
    [InlineData("Cape", 66, 51, true)]
    [InlineData("Cape", 88, 68, false)]
    [InlineData("Cape", 22, 16, false)]
    [InlineData("Horse", 256, 256, true)]
    [InlineData("Horse", 64, 64, false)]
    [InlineData("Horse", 128, 64, false)]
    [InlineData("Pig", 2048, 1024, false)]
    [InlineData("Dragon", 64, 64, false)]
    public void ASkinHasTheLayoutOfItsKind(string kind, int width, int height, bool fits)
    {
        var image = new Texture(width, height);
        ItemSkinsManager.AddOrUpdateRemoteSkin("ann", Message(kind, image));
        Assert.Equal(fits, ItemSkinsManager.GetRemoteSkin("ann", kind, "sent") != null);
        Assert.Equal(fits, ItemSkinsManager.AddSkinCustomized(kind, image) != null);
    }

    [Theory]
    [InlineData(4096)]
    [InlineData(30000)]
    public void AnImageThatClaimsAnAbsurdSizeIsNotDecoded(int side)
    {
        var bytes = Images.EncodePng(new Texture(128, 128));
        // In a PNG the width is at byte 16, the height at 20 and the header's checksum at 29,
        // taken over bytes 12 to 28. The checksum is renewed so that the header stays valid and
        // the size alone is the reason to refuse the image.
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(16), side);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(20), side);
        BinaryPrimitives.WriteUInt32BigEndian(bytes.AsSpan(29), Checksum(bytes[12..29]));
        Assert.Equal((side, side), Images.SizeOf(bytes));

        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(ItemSkinsManager.DecodeSkin("Horse", bytes));
        // Decoded at four bytes a pixel, even the smaller size would take 4096 x 4096 x 4 bytes,
        // or 64 MiB, far above this limit.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    [Fact]
    public void UpdatingARemoteSkinUpdatesItsWearers()
    {
        var pig = Get<MobPig>();
        ItemSkinsManager.AddOrUpdateRemoteSkin("ann", Message("Pig", new Texture(64, 32)));
        pig.skinTextureName = "sent";
        // Same player, kind and name as before, so this replaces the skin the pig is wearing. The
        // pig must show it without being given the name again.
        ItemSkinsManager.AddOrUpdateRemoteSkin("ann", Message("Pig", VETexture.CreateTexture(128, 64, _red)));
        Assert.Equal((128, _red), (pig.skinTexture!.Width, pig.skinTexture[5, 5]));

        ItemSkinsManager.CleanRemoteSkinsForPlayer("ann");
        // Once the player's skins are gone the name leads nowhere, and the default skin takes its
        // place.
        pig.skinTextureName = "sent";
        Assert.Same(ItemSkinsManager.GetDefaultSkin("Pig")!.skin, pig.skinTexture);
    }

    [Fact]
    public void AnOldSkinInTheFolderBecomesSquareWithMirroredLimbs()
    {
        var old = VETexture.CreateTexture(64, 32, Color.White);
        old[44, 5] = old[40, 3] = _red;
        var file = Path.Combine(ItemSkinCustomized.GetPathSkins("Player"), "old.png");
        VEPath.WriteBytes(file, Images.EncodePng(old));
        // A file that is no image must be passed over without keeping the good one from loading.
        VEPath.WriteText(Path.Combine(ItemSkinCustomized.GetPathSkins("Player"), "broken.png"), "no image");
        ItemSkinsManager.LoadSkinsCustomized();

        Assert.Equal("old", Assert.Single(ItemSkinsManager.GetAllLocalSkins("Player").OfType<ItemSkinCustomized>()).name);
        var square = VETexture.TextureFromFile(file)!;
        // The old image becomes the upper half, so row 5 moves to 37 and row 3 to 35. The copies
        // for the other limbs stay in rows 5 and 3 but are mirrored: column 44 goes to 39 and
        // column 40 to 43.
        Assert.Equal([_red, _red, _red, _red], [square[44, 37], square[39, 5], square[40, 35], square[43, 3]]);
        Assert.Equal(0, square[20, 20].A);
    }

    [Fact]
    public void TheEditorsChangesAreWrittenNowAndThen()
    {
        // A name that is a path must not decide where the file goes: the skin gets a GUID as its
        // name and lies in its kind's folder.
        var own = ItemSkinsManager.AddSkinCustomized("Player", PanelCraftSkinUtils.CreateBlankSkin(), "../../outside")!;
        var file = Assert.Single(Directory.GetFiles(ItemSkinCustomized.GetPathSkins("Player")));
        Assert.True(Guid.TryParse(own.name, out _));

        own.skin[8, 48] = _red;
        // Ten changes leave the file as it was and the eleventh writes it.
        for (var change = 0; change < 10; change++)
            own.ApplyChanging();
        Assert.Equal(Color32.White, VETexture.TextureFromFile(file)![8, 48]);
        own.ApplyChanging();
        Assert.Equal(_red, VETexture.TextureFromFile(file)![8, 48]);

        VEPlayerData.SetMobSkin("Player", own.name);
        // Deleting the chosen skin must also reset the stored choice, or it would name a skin that
        // no longer exists.
        ItemSkinsManager.DeleteSkinCustomized(own);
        Assert.False(File.Exists(file));
        Assert.Equal(("Aaron", "Aaron"), (ItemSkinsManager.GetLocalSkin("Player")!.name, VEPlayerData.GetMobSkin("Player")));
    }

    [Fact]
    public void ACraftedCapeStaysChosen()
    {
        VEPlayerData.SetMobSkin("Cape", "cape_3rd_1");
        // No local skin has this name, so the default is shown, yet the stored choice must survive
        // the lookup.
        Assert.Same(ItemSkinsManager.GetDefaultSkin("Cape"), ItemSkinsManager.GetLocalSkin("Cape"));
        Assert.Equal("cape_3rd_1", VEPlayerData.GetMobSkin("Cape"));
    }

    [Fact]
    public void ASlimSkinOfAnyResolutionHasNarrowArmsInItsIcon()
    {
        var skin = PanelCraftSkinUtils.CreateBlankSkin();
        Assert.Equal([255, 0, 0], new[] { skin[8, 63].A, skin[0, 63].A, skin[32, 63].A });
        Assert.Equal(255, ItemSkin.CreateSkinIconForPlayer(skin)[0, 0].A);

        skin[40, 48] = _red;
        var pixels = skin.Pixels.ToArray();
        // Going to HD and back must be lossless, down to the single red pixel.
        PanelCraftSkinUtils.ChangeSkinHD(skin);
        PanelCraftSkinUtils.ChangeSkinNonHD(skin);
        Assert.Equal(pixels, skin.Pixels.ToArray());

        PanelCraftSkinUtils.ChangeSkinHD(skin);
        PanelCraftSkinUtils.ChangeSkinSlim(skin, slim: true);
        var icon = ItemSkin.CreateSkinIconForPlayer(skin);
        // With wide arms the figure reached column 0. In this icon the slim arm leaves columns 0
        // and 1 clear and begins at column 2.
        Assert.Equal((32, 0, 255, _red), (icon.Width, icon[1, 0].A, icon[2, 0].A, icon[8, 16]));
    }

    [Fact]
    public void TheIconOfAnEmptySkinShowsABlackFigureAsTheGameDoes()
    {
        var icon = ItemSkin.CreateSkinIconForPlayer(VETexture.CreateTexture(SkinLayout.Size, SkinLayout.Size));
        Assert.Equal(new Color32(0, 0, 0), icon[8, 8]);
    }

    /// <summary>
    /// The right end of a face's upper row in the skin must be at the upper right of the figure's face, as seen from that
    /// side.
    /// </summary>
    [Theory]
    [InlineData(15, 8, 0, 0, 1)]
    [InlineData(31, 8, 0, 0, -1)]
    [InlineData(7, 8, 1, 0, 0)]
    [InlineData(23, 8, -1, 0, 0)]
    public void EachSideOfTheHeadReadsUpright(int column, int row, int x, int y, int z)
    {
        var head = Get<MobPlayer>().bipedHead.container;
        var normal = new Vector3(x, y, z);
        // Takes the corners whose normal points to the viewer and picks the one furthest up and to
        // the right. For the normal (0, 0, 1) the cross product gives (-1, 0, 0), which is the
        // viewer's right there.
        var corner = head.GameObject.GetComponent<MeshRenderer>()!.Mesh!.Vertices.ToArray()
            .Where(vertex => Vector3.Dot(Vector3.Transform(vertex.Normal, head.Rotation), normal) > 0.9f)
            .MaxBy(vertex => Vector3.Dot(head.ToWorld(vertex.Position), Vector3.UnitY + Vector3.Cross(normal, Vector3.UnitY)));
        Assert.Equal((column, row), ((int)(corner.Uv.X * 64), (int)(64 - corner.Uv.Y * 64)));
    }

    private static NetworkMsgSkin Message(string kind, Texture image) =>
        new() { mob = kind, name = "sent", bytes = Images.EncodePng(image) };

    /// <summary>
    /// The CRC-32 that PNG uses, bit by bit: the constant is mixed in when the lowest bit is set,
    /// and the result is inverted at the end.
    /// </summary>
    private static uint Checksum(byte[] bytes) => ~bytes.Aggregate(uint.MaxValue, (sum, next) =>
        Enumerable.Range(0, 8).Aggregate(sum ^ next, (rest, _) => rest >> 1 ^ (rest & 1) * 0xEDB88320));
}
