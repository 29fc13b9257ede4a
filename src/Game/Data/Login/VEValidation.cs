namespace Quorvanel;

/// <summary>Validates user names, passwords and e-mail addresses by the same rules as the server.</summary>
public static class VEValidation
{
    public static bool IsValidUserName(string? userName) => AccountRules.IsUserName(userName);

    public static bool IsValidPassword(string? password) => AccountRules.IsPassword(password);

    public static bool IsValidEmail(string? inputData) => AccountRules.IsEmail(inputData);
}
