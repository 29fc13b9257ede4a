namespace Quorvanel;

/// <summary>What user names, passwords and e-mail addresses must look like: the rules that the server keeps.</summary>
public static class VEValidation
{
    public static bool IsValidUserName(string? userName) => AccountRules.IsUserName(userName);

    public static bool IsValidPassword(string? password) => AccountRules.IsPassword(password);

    public static bool IsValidEmail(string? inputData) => AccountRules.IsEmail(inputData);
}
