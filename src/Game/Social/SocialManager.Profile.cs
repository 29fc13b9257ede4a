/*
 * Publishes the player's name and avatar as a small JSON text plus an avatar text, and turns the
 * same two texts of other players back into cards. Uploads are compared with the state stored
 * after the last success, so unchanged parts are left out. Lookups go from public number to
 * account id to profile, and end in a callback. Avatars of friends and requested players are also
 * kept as PNG files named by player id, which the loader for friend requests reads before it asks
 * the server.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quorvanel;

/// <content>
/// The player's public profile, which others see before they are friends, and the profiles and avatars of others.
/// </content>
public static partial class SocialManager
{
    private const int MaxAvatarText = 9999, MaxSkinName = 100;

    private static Texture? DefaultAvatar => ItemSkinsManager.GetDefaultSkin(ItemSkin.PlayerKind)?.icon;

    /// <summary>Uploads the player's public profile if it has changed.</summary>
    public static void CheckAndUploadSocialProfile()
    {
        // A state stored for another account counts as none, so after a change of account both
        // parts are compared with nothing and described afresh.
        var last = _social_profile_uploaded?.account_id == _account_id ? _social_profile_uploaded : null;
        var current = new SocialProfileUploaded
        {
            avatar = DescribeAvatar(),
            name = VEPlayerData.Name,
            vip = true,
            account_id = _account_id,
        };
        // Null means that the avatar is unchanged or too large; if the profile is null as well,
        // nothing is uploaded.
        var avatar = last?.avatar == current.avatar ? null : current.avatar;
        var profile = last is { vip: true } && last.name == current.name ? null : DescribeProfile();
        if (_account_id != null && (avatar ?? profile) != null)
            StartTask(DoUpload(new PublicProfile(profile, avatar), current));
    }

    /// <summary>Requests the profile of another player.</summary>
    /// <param name="qrv_id">The public number that the player has typed.</param>
    /// <param name="onResult">The callback that receives the profile, or the reason why there is none.</param>
    public static void GetPlayerProfileByQrvID(string qrv_id, Action<SocialPlayerProfile?, ServiceError?> onResult)
    {
        StartTask(DoFind());

        IEnumerator<Wait> DoFind()
        {
            var search = Backend.Accounts.FindByQrvIdAsync(qrv_id);
            yield return Wait.For(search);
            if (search.Result.Failed)
            {
                onResult(null, search.Result.Error);
                yield break;
            }
            // The number only leads to an account id, so a second request fetches the card. From
            // here on, its callback is the one that calls onResult.
            GetPlayerProfileByAccountID(search.Result.Value, (card, error) =>
            {
                // A friend from another server has a number of its own on this one.
                if (GetFriend(card?.id) is { } friend && friend.qrv_id != qrv_id)
                {
                    (friend.account_id, friend.qrv_id) = (card!.account_id, qrv_id);
                    SaveSocialData(forced: true);
                    FriendsChanged?.Invoke();
                }
                onResult(card, error);
            });
        }
    }

    /// <summary>Requests the profile of another player by the id of the account.</summary>
    public static void GetPlayerProfileByAccountID(string account_id, Action<SocialPlayerProfile?, ServiceError?> onResult) =>
        StartTask(DoFetchCard(account_id, onResult));

    /// <summary>
    /// A failed request yields a null card and the error. A response yields a card even if its
    /// profile text is unreadable.
    /// </summary>
    private static IEnumerator<Wait> DoFetchCard(string account_id, Action<SocialPlayerProfile?, ServiceError?> onResult)
    {
        var fetching = Backend.Accounts.GetProfileAsync(account_id);
        yield return Wait.For(fetching);
        onResult(fetching.Result.Value is { } data ? ReadCard(account_id, data) : null, fetching.Result.Error);
    }

    private static IEnumerator<Wait> DoUpload(PublicProfile profile, SocialProfileUploaded state)
    {
        var sending = Backend.Accounts.SetProfileAsync(profile);
        yield return Wait.For(sending);
        // The state is recorded only after success, so a failed upload is tried again at the next
        // check. The assignment precedes the file write, so it holds for this session even if the
        // write fails.
        if (sending.Result.Failed)
            Log.Warning($"The public profile was not uploaded: {sending.Result.Error.Message}");
        else
            PlayerFile.TryWrite(PATH_SOCIAL_PROFILE_UPLOADED, _social_profile_uploaded = state);
    }

    private static string DescribeProfile() => new JsonObject
    {
        ["id"] = VEPlayerData.Identify,
        ["qrv_id"] = _qrv_id,
        ["name"] = VEPlayerData.PublicName,
        ["vip"] = true,
    }.ToJsonString();

    /// <summary>
    /// Returns the name of a skin that all games have, or the encoded icon of the player's own skin; null if that is too large.
    /// </summary>
    private static string? DescribeAvatar()
    {
        var text = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind) switch
        {
            ItemSkinSystem { name: var name } => name,
            { icon: { } icon } => Convert.ToBase64String(Images.EncodePng(icon)),
            _ => "",
        };
        // Base64 turns 3 bytes into 4 characters: an icon of 7497 bytes gives 9996 characters and
        // passes, one of 7498 bytes gives 10000 and is dropped.
        return text.Length <= MaxAvatarText ? text : null;
    }

    private static SocialPlayerProfile ReadCard(string account_id, PublicProfile data)
    {
        var avatar = ReadAvatarText(data.Avatar ?? "") ?? DefaultAvatar;
        var card = new SocialPlayerProfile { account_id = account_id, avatar = avatar };
        try
        {
            // A missing profile becomes empty text, which is no valid JSON and ends in the catch
            // below. Fields are filled in order, so those read before a bad one stay set.
            using var json = JsonDocument.Parse(data.Profile ?? "");
            var id = json.RootElement.GetProperty("id").GetString();
            // The id becomes part of a file name, so one that breaks the rules is dropped, and
            // SaveAvatar then skips the card.
            card.id = AccountRules.IsId(id) ? id : null;
            card.qrv_id = json.RootElement.GetProperty("qrv_id").GetString();
            card.name = CleanText(json.RootElement.GetProperty("name").GetString());
            card.vip = json.RootElement.GetProperty("vip").GetBoolean();
        }
        catch (Exception problem) when (problem is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Warning($"The profile of account {account_id} can't be read: {problem.Message}");
        }
        return card;
    }

    private static Texture? ReadAvatarText(string text)
    {
        if (text.Length <= MaxSkinName && ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, text)?.icon is { } icon)
            return icon;
        // Decoding gives at most 3 bytes for 4 characters, so this buffer is never too small, and
        // false can only mean invalid Base64. The unused tail is cut off below.
        var png = new byte[text.Length];
        return Convert.TryFromBase64String(text, png, out var length)
            ? VETexture.TextureFromBytes(png[..length], limitSize: true)
            : null;
    }

    private static void SaveAvatar(SocialPlayerProfile card)
    {
        if (card is { id: { } id, avatar: { } avatar })
            WriteAvatar(id, avatar);
    }

    private static void WriteAvatar(string id, Texture avatar)
    {
        // Encoding happens before the write is queued, so the callback holds finished bytes and
        // doesn't touch the texture.
        var png = Images.EncodePng(avatar);
        AtomicFile.WriteLater(GetAvatarPath(id), () => png);
    }

    /// <summary>Loads the missing avatars of players with a pending request, one by one.</summary>
    private static IEnumerator<Wait> DoLoadAvatars()
    {
        // The list is searched anew on each pass, because it may change during the waits. Requests
        // of any status are found.
        while (Data.friend_requests.Find(request => request.avatar == null) is { } request)
        {
            request.avatar = ReadAvatar(request.id);
            if (request.avatar == null && request.account_id != null)
                yield return StartTask(DoFetchCard(request.account_id, (card, _) => TakeAvatar(card?.avatar)));
            // Every pass must leave an avatar here, or the loop would find the same request
            // forever. This substitute isn't written to the avatar file.
            request.avatar ??= DefaultAvatar ?? VETexture.CreateTexture(1, 1);
            yield return Wait.Frame;

            void TakeAvatar(Texture? avatar)
            {
                if (avatar == null)
                    return;
                request.avatar = avatar;
                GetFriend(request.id)?.avatar = avatar;
                WriteAvatar(request.id, avatar);
            }
        }
    }
}
