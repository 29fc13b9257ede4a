namespace Quorvanel;

/// <summary>Another player's public profile on the server.</summary>
public sealed class SocialPlayerProfile
{
    public string? id;
    public string? account_id;
    public string? qrv_id;
    public string? name;
    public bool vip;
    public Texture? avatar;
}
