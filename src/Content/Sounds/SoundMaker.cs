namespace Quorvanel.Content;

/// <summary>Writes every sound of a table as <c>Sounds/NAME.wav</c>, all equally loud.</summary>
internal static class SoundMaker
{
    public static void Make(AssetFolder assets)
    {
        foreach (var (name, make) in InterfaceSounds.All.Concat(BlockSounds.All).Concat(PlayerSounds.All))
        {
            try
            {
                assets.Write($"Sounds/{name}.wav", WaveFile.Encode(Loudness.Level(make().Samples, Sound.Rate), Sound.Rate));
            }
            catch (InvalidDataException problem)
            {
                throw new InvalidDataException($"{name}: {problem.Message}");
            }
        }
    }
}
