/*
 * Reads the server's settings and turns mistakes in them into a SettingException that an operator
 * can understand. Read binds the environment and the options once to find the folder, and then
 * again on top of that folder's settings.json, before it validates the result. Listen, Regions and
 * PublicAddress stay text until their Parse methods are called, so mistakes in them appear only
 * then. Optional settings without a default are null.
 */
using System.Net;
using System.Text.Json;
using System.Text.RegularExpressions;
using Microsoft.Extensions.Configuration;

namespace Quorvanel.Server;

/// <summary>A setting is invalid. The message is for the operator.</summary>
internal sealed class SettingException(string message) : Exception(message);

/// <summary>All settings of the server; README.md explains each.</summary>
internal sealed partial record ServerSettings
{
    public const string Usage = """
        Serves accounts, objects and rooms. Settings come from settings.json in the folder, from the environment
        (QUORVANEL_Listen, QUORVANEL_Title__LatestVersion) and from options; the later one holds.

          --Folder=DIR               where the server keeps its files
          --Listen=ADDRESS:PORT      where it listens; by default *:7460
          --Backup=DIR               copies that folder to a new one and ends; the server may run meanwhile
          --Title:LatestVersion=8.0  what it tells every game at login

        src/Server/README.md lists all of them. In an unpacked archive, it is Server.md.
        """;

    /// <summary>
    /// The prefix is cut off and a double underscore separates sections, so
    /// QUORVANEL_Title__LatestVersion sets Title:LatestVersion.
    /// </summary>
    private const string EnvironmentPrefix = "QUORVANEL_";

    /// <summary>
    /// DoNotVerify returns the path even if the directory does not exist yet. Otherwise it would be
    /// empty, and the folder would depend on the working directory.
    /// </summary>
    public string Folder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Quorvanel",
        "server");

    public string? Backup { get; init; }
    public string Listen { get; init; } = $"*:{ServerLink.DefaultPort}";
    public string? PublicAddress { get; init; }
    /// <summary>
    /// If null, the key is read from a file in the folder, which is created when needed.
    /// </summary>
    public string? Key { get; init; }
    /// <summary>
    /// If set, it selects PostgreSQL; if null, rows go to an SQLite file in the folder.
    /// </summary>
    public string? Database { get; init; }
    public CertificateSettings? Certificate { get; init; }
    public S3Settings? S3 { get; init; }
    public MailSettings? Mail { get; init; }
    public LimitSettings Limits { get; init; } = new();
    public Dictionary<string, string> Title { get; init; } = [];
    public Dictionary<string, string> Regions { get; init; } = [];
    public bool RegionOnly { get; init; }
    public bool EndsWithGames { get; init; }
    public bool ScriptedClock { get; init; }

    /// <exception cref="SettingException">An option is unknown, or its value is invalid.</exception>
    public static ServerSettings Read(string[] words)
    {
        try
        {
            // The folder must be known before its settings.json can be found, so this first pass
            // leaves the file out. It already refuses unknown options.
            var folder = new ServerFolder(Bind(new ConfigurationBuilder()).Folder);
            var settings = Bind(new ConfigurationBuilder().AddJsonFile(folder.PathOf("settings.json"), optional: true));
            settings.Validate();
            return settings;
        }
        catch (InvalidDataException problem) when (problem.GetBaseException() is JsonException { LineNumber: { } line } error)
        {
            // JsonException counts lines from 0, and its message ends with a position like
            // "LineNumber: 2 | BytePositionInLine: 4.", which is cut off here.
            throw new SettingException($"Line {line + 1} of settings.json is wrong: {error.Message.Split(" LineNumber")[0]}");
        }
        catch (Exception problem) when (problem is InvalidOperationException or FormatException or InvalidDataException)
        {
            // The binder's errors are told apart by their text alone. What follows the last colon
            // is the quoted name with a space before it, which gives "There is no setting 'Foo'."
            // A missing parameter Bucket of S3Settings gives "S3:Bucket is missing."
            var unknown = problem.Message.Contains(nameof(BinderOptions.ErrorOnUnknownConfiguration));
            var missing = MissingSetting().Match(problem.Message);
            throw new SettingException(
                unknown ? $"There is no setting{problem.Message.Split(':')[^1]}."
                : missing.Success ? $"{missing.Result("$1:$2")} is missing."
                : problem.Message);
        }

        // Later sources override earlier ones: first the file, if given, then the environment,
        // then the command line. Get returns null if no source has any value, and then the
        // defaults hold.
        ServerSettings Bind(IConfigurationBuilder sources) => sources
            .AddEnvironmentVariables(EnvironmentPrefix)
            .AddCommandLine(words)
            .Build()
            .Get<ServerSettings>(binder => binder.ErrorOnUnknownConfiguration = true) ?? new ServerSettings();
    }

    /// <summary>Finds the section and the name in the binder's message about a setting that a section can't do without.</summary>
    [GeneratedRegex(@"(\w+)Settings' because parameter '(\w+)'")]
    private static partial Regex MissingSetting();

    private void Validate()
    {
        // IsAbsoluteUri is tested along with the scheme, because a relative Uri has none to read.
        if (S3 is { Address: not { IsAbsoluteUri: true, Scheme: "http" or "https" } })
            throw new SettingException($"S3:Address is '{S3.Address}', not like https://s3.example.org.");
        // Covers new limits without further code, but requires each property of LimitSettings to
        // be an int. Zero is refused, so it can't be used to mean unlimited.
        foreach (var limit in typeof(LimitSettings).GetProperties())
        {
            if ((int)limit.GetValue(Limits)! < 1)
                throw new SettingException($"Limits:{limit.Name} must be at least 1.");
        }
    }

    /// <summary>Returns the address and port to listen on. The address is null for all addresses of the machine.</summary>
    public (IPAddress? Address, int Port) ParseListen()
    {
        // "*:7460" gives null and 7460. A port above 65535 fails here and below, and so ends in
        // the exception.
        if (Listen.StartsWith("*:", StringComparison.Ordinal) && ushort.TryParse(Listen.AsSpan(2), out var port))
            return (null, port);
        // The colon is required because TryParse also accepts an address without a port, and even
        // a bare number such as 7460, which it takes for an address.
        if (Listen.Contains(':') && IPEndPoint.TryParse(Listen, out var endPoint))
            return (endPoint.Address, endPoint.Port);
        throw new SettingException($"Listen is '{Listen}', not like *:7460 or 127.0.0.1:7460.");
    }

    /// <summary>Returns the address of each region; null for those that this server hosts itself.</summary>
    public Dictionary<string, Uri?> ParseRegions()
    {
        if (Regions.Keys.Except(RegionList.Codes).FirstOrDefault() is { } unknown)
            throw new SettingException($"There is no region '{unknown}', but {string.Join(", ", RegionList.Codes)}.");
        // The result has an entry for each known code, not just for those in the settings.
        return RegionList.Codes.ToDictionary(code => code, code => ParseAddress(Regions.GetValueOrDefault(code)));
    }

    /// <summary>
    /// Missing or empty text gives null, which the callers treat as not set. A malformed address
    /// becomes a SettingException, so that its message reaches the operator like the others.
    /// </summary>
    public static Uri? ParseAddress(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : ServerLink.ParseAddress(text);
        }
        catch (FormatException problem)
        {
            throw new SettingException(problem.Message);
        }
    }
}

/// <summary>
/// The paths of a PEM file with the certificate and its chain, and of one with its key, unless the first contains that, too.
/// </summary>
internal sealed record CertificateSettings(string Path, string? KeyPath = null);

/// <summary>
/// Parameters without a default must be set once the section exists. The message about a missing
/// one takes the section's name from the type's, so the type must be called like its section,
/// followed by "Settings".
/// </summary>
internal sealed record S3Settings(Uri Address, string Bucket, string AccessKey, string SecretKey, string Region = "us-east-1");

internal sealed record MailSettings(string Host, string From, int Port = 587, string? UserName = null, string? Password = null);

/// <summary>
/// Each value must be at least 1, which Validate checks. GameServer converts QuotaMegabytes and
/// RoomMegabytes to bytes with a shift by 20 bits.
/// </summary>
internal sealed record LimitSettings
{
    public int NewAccountsPerMinute { get; init; } = 60;
    public int PasswordsPerMinute { get; init; } = 5;
    public int MessagesPerMinute { get; init; } = 120;
    public int FriendRequestsPerHour { get; init; } = 30;
    public int StrangersMessagesPerHour { get; init; } = 30;
    public int PublicationsPerDay { get; init; } = 100;
    public int DownloadsPerDay { get; init; } = 5;
    public int MegabytesPerDay { get; init; } = 2048;
    /// <summary>
    /// GameServer passes this to Tickets as a time span; 3600 is one hour.
    /// </summary>
    public int LoginSeconds { get; init; } = 3600;
    public int QuotaMegabytes { get; init; } = 512;
    public int RoomMegabytes { get; init; } = 512;
    /// <summary>
    /// Applied separately to plain connections and to upgraded ones.
    /// </summary>
    public int Connections { get; init; } = 5000;
    public int ConnectionsPerAddress { get; init; } = 500;
}
