using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Server;

/// <summary>
/// The secret key of one operator's servers. Tokens, key pairs and the self-signed certificate are derived from it.
/// </summary>
internal sealed class ServerKey
{
    private const int MinKeyLength = 32;

    private readonly byte[] _secret;

    /// <exception cref="SettingException">The key is too short.</exception>
    public ServerKey(string text)
    {
        if (text.Length < MinKeyLength)
            throw new SettingException($"Key must have at least {MinKeyLength} random characters.");
        _secret = Encoding.UTF8.GetBytes(text);
    }

    /// <summary>Reads the key from a file, which is created if it does not exist.</summary>
    public static ServerKey FromFile(string path)
    {
        if (!File.Exists(path))
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var file = new FileStream(path + ".new", options))
            {
                file.Write(Encoding.UTF8.GetBytes(AccountRules.NewSecret()));
                file.Flush(flushToDisk: true);
            }
            File.Move(path + ".new", path);
        }
        return new ServerKey(File.ReadAllText(path).Trim());
    }

    /// <summary>Derives 32 bytes that nobody can compute without the key, and that differ for each purpose.</summary>
    public byte[] Derive(string purpose, string text = "") =>
        HMACSHA256.HashData(_secret, Encoding.UTF8.GetBytes($"{purpose}\n{text}"));

    public string Sign(string purpose, string text) => Base64Url.EncodeToString(Derive(purpose, text));

    /// <summary>Compares two secrets in constant time, so that the time does not reveal how much of them is equal.</summary>
    public static bool AreEqual(string first, string second) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(first), Encoding.UTF8.GetBytes(second));
}
