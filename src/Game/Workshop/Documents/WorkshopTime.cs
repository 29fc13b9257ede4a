using System.Globalization;

namespace Quorvanel;

/// <summary>The two forms of time in documents.</summary>
internal static class WorkshopTime
{
    private const string VersionFormat = "yyyy-MM-ddTHH:mm:ss";

    /// <summary>Reads what the table has stamped; the earliest time if it is none.</summary>
    public static DateTime Parse(string text) => DateTime.TryParseExact(
        text, WorkshopRules.TimeFormat, CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
        ? time
        : DateTime.MinValue;

    public static string Format(DateTime time) =>
        time.ToUniversalTime().ToString(WorkshopRules.TimeFormat, CultureInfo.InvariantCulture);

    /// <summary>The player's time, by which versions of a thing are told apart.</summary>
    public static string FormatVersion(DateTime time) =>
        (time.Kind == DateTimeKind.Utc ? time.ToLocalTime() : time).ToString(VersionFormat, CultureInfo.InvariantCulture);
}
