/*
 * Checks that damaged model files load as null and leave one line in the log instead of throwing.
 * Shipped models are read as bytes, then cut short or decoded, damaged and encoded again, and
 * written to a temporary folder from which the loader reads them. AssertRefused makes the final
 * check in each case, reading the log through the redirected Console.Error.
 */
namespace Quorvanel.Game.Tests;

/// <summary>These tests read the log, which all tests share, so they do not run in parallel.</summary>
[Collection(GameScene.Name)]
public sealed class DamagedModelTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quorvanel").FullName;
    private readonly TextWriter _console = Console.Error;
    private readonly StringWriter _log = new();

    /// <summary>
    /// Console.Error belongs to the whole process, so Dispose must put the old writer back.
    /// </summary>
    public DamagedModelTests() => Console.SetError(_log);

    public void Dispose()
    {
        Console.SetError(_console);
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void AMeshThatIsCutOrNamesAbsurdCountsIsRefused()
    {
        var whole = Resources.Bytes(FlatWeapons.MeshPath(WeaponId.Bow))!;
        AssertCutsAreRefused(whole, BakedMesh.Load);
        // Two bytes at a time are overwritten and the rest of the file stays as it was, so each
        // count has to be refused on its own.
        AssertRefused([0xFF, 0xFF, .. whole[2..]], BakedMesh.Load);
        AssertRefused([.. whole[..2], 0xFF, 0xFF, .. whole[4..]], BakedMesh.Load);
    }

    /// <summary>
    /// Each action damages a copy in one way. An index equal to vertices.Length is the first one
    /// past the end, and the last action gives two frames but only one time.
    /// </summary>
    [Fact]
    public void ADamagedSolidWeaponIsRefused() => AssertDamageIsRefused<Model3D>(
        SolidWeapons.All[0].ModelPath,
        model => model.normals = [],
        model => model.textures = [],
        model => model.textures = [null!],
        model => model.textures[0].indices![0] = model.vertices.Length,
        model => model.textures[0].animation = new() { frames = [0, 1], frameTimes = [1] });

    [Fact]
    public void ADamagedGunIsRefused() => AssertDamageIsRefused<GunModel>(
        GunTable.All[0].ModelPath,
        gun => gun.body = null!,
        gun => gun.body.textures[0].indices![0] = -1);

    /// <summary>
    /// A part whose parent names no other part and a track without keys are both well-formed
    /// records, so only a check of their content can refuse them.
    /// </summary>
    [Fact]
    public void ADamagedFirstPersonGunIsRefused() => AssertDamageIsRefused<GunFpvModel>(
        GunEntry.FpvPathOf(GunTable.All[0].FpvPrefabName),
        gun => gun.parts[1].parent = "Nothing",
        gun => gun.motions[0].tracks[0].keys = []);

    [Fact]
    public void ADamagedCartIsRefused() => AssertDamageIsRefused<VEThirdPartyModel>(
        $"ThirdPartyModels/{CartKind.ModelPack}/{CartKind.All[0].Id}/model",
        model => model.Uvs = [],
        model => model.Textures = [],
        model => model.Indices[0][0] = int.MaxValue);

    private void AssertDamageIsRefused<T>(string shipped, params Action<T>[] damages) where T : class
    {
        var whole = Resources.Bytes(shipped)!;
        AssertCutsAreRefused(whole, BakedMesh.LoadRecord<T>);
        // This record claims that its first list has two billion entries.
        AssertRefused([0x96, 0xDD, 0x7F, 0xFF, 0xFF, 0xFF], BakedMesh.LoadRecord<T>);
        foreach (var damage in damages)
        {
            // The record is decoded anew for each damage, so that damages do not add up. Encoding
            // it again gives a readable file, and the refusal must then come from its content.
            var record = Records.Decode<T>(whole);
            damage(record);
            AssertRefused(Records.EncodeLZ4(record), BakedMesh.LoadRecord<T>);
        }
    }

    private void AssertCutsAreRefused(byte[] whole, Func<string, object?> load)
    {
        // The whole file must load first, or a refusal of the cut ones would prove nothing. The
        // cuts run from an empty file to one that lacks only its last byte.
        Assert.NotNull(load(Write(whole)));
        foreach (var length in (int[])[0, 3, whole.Length / 2, whole.Length - 1])
            AssertRefused(whole[..length], load);
    }

    /// <summary>
    /// Asserts that a damaged file is refused, and that the log gets only one line with its name, however often it is loaded.
    /// </summary>
    private void AssertRefused(byte[] bytes, Func<string, object?> load)
    {
        var path = Write(bytes);
        // The log is cleared so that only lines about this file count. The second load must be
        // refused again but add no second line.
        _log.GetStringBuilder().Clear();
        Assert.Null(load(path));
        Assert.Null(load(path));
        Assert.Contains(path, Assert.Single(_log.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)));
    }

    private string Write(byte[] bytes)
    {
        // Every file gets a new name, because the log names a path only once and a reused one
        // could stay silent.
        var path = Path.Combine(_folder, Path.GetRandomFileName());
        File.WriteAllBytes(path, bytes);
        return path;
    }
}
