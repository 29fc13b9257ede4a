/*
 * Tests text against fixed patterns that are anchored at both ends, so a valid piece inside a
 * longer text is not enough; null fails each of the checks.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Quorvanel;

/// <summary>What user names, passwords and e-mail addresses must look like.</summary>
public static partial class VEValidation
{
    /// <summary>
    /// The star lets empty text through, so IsValidUserName tests the length apart.
    /// </summary>
    [GeneratedRegex(@"^[A-Za-z_0-9]*\z")]
    private static partial Regex RegUserName { get; }

    [GeneratedRegex(@"^[A-Za-z_0-9]{6,16}\z")]
    private static partial Regex RegPassword { get; }

    [GeneratedRegex(@"^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+\z")]
    private static partial Regex RegEmail { get; }

    public static bool IsValidUserName(string? userName) =>
        userName != null && GetStringLength(userName) is >= 4 and <= 32 && RegUserName.IsMatch(userName);

    public static bool IsValidPassword(string? password) => password != null && RegPassword.IsMatch(password);

    public static bool IsValidEmail(string? inputData) => inputData != null && RegEmail.IsMatch(inputData);

    /// <summary>In bytes of UTF-8.</summary>
    public static int GetStringLength(string stringValue) => Encoding.UTF8.GetByteCount(stringValue);
}
