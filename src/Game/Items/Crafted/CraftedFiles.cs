namespace Quorvanel;

/// <summary>The two files of something crafted: its record and its icon. A failure is told to the player.</summary>
/// <param name="Folder">That of its kind.</param>
/// <param name="Number">Both are named after it.</param>
public readonly record struct CraftedFiles(string Folder, int Number)
{
    public const int IconSize = 256;

    public string DataPath => Path.Combine(Folder, $"{Number}_data.dat");
    public string IconPath => Path.Combine(Folder, $"{Number}.png");

    /// <summary>The icon of what has not been edited yet.</summary>
    public static Texture CreateNewIcon() => VETexture.CreateTexture(4, 4, new Color(0.5f, 0.5f, 0.5f));

    /// <summary>What a camera sees, cut out; a small white square without one.</summary>
    public static Texture TakeIcon(Camera? camera) =>
        camera == null ? VETexture.CreateTexture(4, 4, Color.White) : VECamera.CaptureScreeshot(camera, IconSize);

    public bool WriteData<T>(T record) where T : class => PlayerFile.TryWrite(DataPath, record);

    /// <param name="record">Another thread reads it: nothing may change it any more.</param>
    public void WriteDataLater<T>(T record) where T : class =>
        VEPersistent.instance.StartTask(PlayerFile.ReportIfUnwritten(RecordFile.WriteLater(DataPath, record)));

    public bool WriteIcon(Texture icon) => PlayerFile.TryWriteBytes(IconPath, Images.EncodePng(icon));

    /// <summary>Null if it is missing or no picture.</summary>
    public Texture? ReadIcon() => Images.Decode(PlayerFile.TryReadBytes(IconPath), $"{Number}", maxSide: 4 * IconSize);

    public void Delete()
    {
        PlayerFile.TryDelete(IconPath);
        PlayerFile.TryDelete(DataPath);
    }
}
