namespace Quorvanel;

/// <summary>
/// The two files of a crafted item: its record and its icon. If one can't be written or read, the player gets a message. What
/// could not be written is written by the next save of the player's record.
/// </summary>
/// <param name="Folder">The folder for this kind of item.</param>
/// <param name="Number">The number that the names of both files start with.</param>
public readonly record struct CraftedFiles(string Folder, int Number)
{
    public const int IconSize = 256;

    private const int NewIconSize = 4;

    /// <summary>The rotation of a model whose icon is rendered without an editor.</summary>
    private static readonly Vector3 _turn = new(0, 150, 0);

    private static readonly VEIconGeneratorParameter _view =
        new() { dimension = IconSize, cameraPitch = 25, lightDirection = new Vector3(50, 15, 0) };

    public string DataPath => Path.Combine(Folder, $"{Number}_data.dat");
    public string IconPath => Path.Combine(Folder, $"{Number}.png");

    /// <summary>
    /// Returns where to copy a file from one player's folder to another. If that has another item of the same number, which must stay,
    /// the copy gets a longer one.
    /// </summary>
    public static string PathOfCopy(string file, string copy, bool overwrite)
    {
        var (folder, name) = (Path.GetDirectoryName(copy)!, Path.GetFileName(copy));
        var record = $"{name.Split('.', '_')[0]}_data.dat";
        var (one, other) = (Path.Combine(Path.GetDirectoryName(file)!, record), Path.Combine(folder, record));
        var areBoth = !overwrite && File.Exists(one) && File.Exists(other);
        return areBoth && !File.ReadAllBytes(one).SequenceEqual(File.ReadAllBytes(other)) ? Path.Combine(folder, $"1000{name}") : copy;
    }

    /// <summary>Creates the icon for an item that was not edited yet.</summary>
    public static Texture CreateNewIcon() => VETexture.CreateTexture(NewIconSize, NewIconSize, new Color(0.5f, 0.5f, 0.5f));

    /// <summary>Whether an icon was never rendered.</summary>
    public static bool IsNewIcon(Texture? icon) => icon is not { Width: > NewIconSize };

    /// <summary>
    /// Renders the icon with a camera and a transparent background. Without a camera, it is a small white square.
    /// </summary>
    public static Texture TakeIcon(Camera? camera) => camera == null
        ? VETexture.CreateTexture(NewIconSize, NewIconSize, Color.White)
        : VECamera.CaptureScreeshot(camera, IconSize);

    /// <summary>Renders the icon of a model as <see cref="TakeIcon"/> does, but without an editor.</summary>
    public static Texture RenderIcon(Transform model) => VEIconGenerator.instance.GenerateIcon(model, _turn, _view)!;

    /// <summary>
    /// Writes a record without its meshes: large ones take megabytes, and building them is faster than reading them.
    /// </summary>
    public void WriteData<T>(T record) where T : class, ICraftedRecord<T> => PlayerFile.TryWrite(DataPath, record.Duplicate());

    /// <param name="record">A duplicate of the record, which must not change any more: another thread writes it.</param>
    public void WriteDataLater<T>(T record) where T : class => PlayerFile.WriteLater(DataPath, record);

    public void WriteIcon(Texture icon) => PlayerFile.TryWriteBytes(IconPath, Images.EncodePng(icon));

    /// <summary>Reads the icon, or returns null if it is missing or not an image.</summary>
    public Texture? ReadIcon() => Images.Decode(PlayerFile.TryReadBytes(IconPath), $"{Number}", maxSide: 4 * IconSize);

    public void Delete()
    {
        PlayerFile.TryDelete(IconPath);
        PlayerFile.TryDelete(DataPath);
    }
}
