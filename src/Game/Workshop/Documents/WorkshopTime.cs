using System.Globalization;

namespace Quorvanel;

/// <summary>Formats and parses the times in documents.</summary>
internal static class WorkshopTime
{
    private const string VersionFormat = "yyyy-MM-ddTHH:mm:ss";

    /// <summary>Parses a time that the server has set; returns the minimum value if it is invalid.</summary>
    public static DateTime Parse(string text) => DateTime.TryParseExact(
        text, WorkshopRules.TimeFormat, CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
        ? time
        : DateTime.MinValue;

    public static string Format(DateTime time) =>
        time.ToUniversalTime().ToString(WorkshopRules.TimeFormat, CultureInfo.InvariantCulture);

    /// <summary>Formats the local time of a change, by which versions of a creation are compared.</summary>
    public static string FormatVersion(DateTime time) =>
        (time.Kind == DateTimeKind.Utc ? time.ToLocalTime() : time).ToString(VersionFormat, CultureInfo.InvariantCulture);
}
