using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Server;

/// <summary>The one secret of an operator's servers. Tokens, key pairs and their own certificate derive from it.</summary>
internal sealed class ServerKey
{
    private const int MinKeyLength = 32;

    private readonly byte[] _secret;

    /// <exception cref="SettingException">It is too short.</exception>
    public ServerKey(string text)
    {
        if (text.Length < MinKeyLength)
            throw new SettingException($"Key must have at least {MinKeyLength} random characters.");
        _secret = Encoding.UTF8.GetBytes(text);
    }

    /// <summary>The key of a file, which is made if it is missing.</summary>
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

    /// <summary>32 bytes that nobody can compute without the key, and that are good for no other purpose.</summary>
    public byte[] Derive(string purpose, string text = "") =>
        HMACSHA256.HashData(_secret, Encoding.UTF8.GetBytes($"{purpose}\n{text}"));

    public string Sign(string purpose, string text) => Base64Url.EncodeToString(Derive(purpose, text));

    /// <summary>Takes the same time however much of the two agrees.</summary>
    public static bool AreEqual(string first, string second) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(first), Encoding.UTF8.GetBytes(second));
}
