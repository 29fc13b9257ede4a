/*
 * Shows a grid of buttons that fill the friends' data with invented entries and open the screens
 * that deal with friends. Build shows the panel, and InitVEComponent then creates the buttons. The
 * first three call Fill, which replaces the friends and requests in SocialManager.Data, so they
 * are pressed before opening a screen to choose what it has to cope with.
 */
namespace Quorvanel;

/// <summary>The scene "friends": opens each screen about friends, with none or with hundreds of them.</summary>
internal sealed class PanelSocialGallery : PanelWithHeader
{
    private const int ButtonWidth = 300, Columns = 3, Many = 200;

    /// <summary>Names and chat messages of invented strangers.</summary>
    private static readonly string[] _texts =
    [
        "Anna", "Mike", "[FF5555]Red[-] [5555FF]Baron[-]", "さくら", "Борис", "小明", "Zoë-Maximiliane von und zu Hohenfels",
        "[b][u]x", "", "שלום", "🙂🙂🙂", "W" + new string('W', 150), "H̸̡̪̯e̶̛l̴̢̛l̵̡̛o̷̧̕",
        "Shall we build a castle with four towers and a moat this evening? I have collected 600 bricks and a drawbridge.",
    ];

    public static void Build() => ScreenButtons.Show<PanelSocialGallery>();

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("friends");
        (string Caption, Action Click)[] buttons =
        [
            ("Nobody", () => Fill(0)), ("A few", () => Fill(3)), ("Many", () => Fill(Many)),
            ("List", OpenScreen<PanelSocial>), ("Find", PanelSocialFind.Open),
            ("Message", () => PanelSocialFindMessage.Open(new SocialPlayerProfile())),
            ("Received", () => PanelSocialRequests.Open(local: false)), ("Sent", () => PanelSocialRequests.Open(local: true)),
            ("Options", () => PanelSocialFriendOptions.Open(FirstFriend)),
            ("Chat", () => PanelSocialFriendChat.Open(FirstFriend)),
            ("In the rooms", () => PanelsManager.ShowUIPanel<PanelPopupFriends>()),
        ];
        ScreenButtons.AddGrid(_root, _depth, Columns, ButtonWidth, buttons);
    }

    /// <summary>
    /// Evaluated at each click, so it follows the latest Fill. The substitute lets the options and
    /// the chat open without friends; it isn't added to the data.
    /// </summary>
    private static SocialFriend FirstFriend => SocialManager.Data.friends.FirstOrDefault() ?? new SocialFriend { id = "nobody" };

    private static void Fill(int count)
    {
        var data = SocialManager.Data;
        // Cleared first, so that the buttons replace the entries instead of adding to them.
        data.friends.Clear();
        data.friend_requests.Clear();
        var skins = ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind);
        for (var i = 0; i < count; i++)
        {
            // Skins and texts repeat when there are more friends than entries, which needs at
            // least one local skin unless count is 0.
            var avatar = skins[i % skins.Count].icon;
            var name = _texts[i % _texts.Length];
            // Friends 4, 9, 14 and so on have no qrv_id, and 1, 8, 15 and so on have unread
            // messages. Each was updated a minute before the previous one.
            data.friends.Add(new SocialFriend
            {
                id = $"{i}", name = name, avatar = avatar, qrv_id = i % 5 == 4 ? null : $"{101002 + i}",
                has_unread_messages = i % 7 == 1, updated_time = DateTime.UtcNow.AddMinutes(-i),
            });
            // Directions alternate while the status changes every two requests, so any six in a
            // row contain each status from 0 to 2 in both directions.
            data.friend_requests.Add(new SocialFriendRequest
            {
                id = $"{i}", name = name, avatar = avatar, qrv_id = $"{101002 + i}", local_request = i % 2 == 0,
                status = i / 2 % 3, message = _texts[(i + 3) % _texts.Length],
            });
        }
        // Every third message, starting with the second, is the player's own. The newest comes
        // first.
        var messages = Enumerable.Range(0, count).Select(i => new SocialFriendMessage
        {
            time = DateTime.UtcNow.AddMinutes(-i), from_friend = i % 3 != 1, message = $"{i + 1}. {_texts[i % _texts.Length]}",
        });
        // Must follow the loop, since FirstFriend is taken from the new list. With a count of 0 it
        // empties the chat of "nobody".
        SocialManager.LoadFriendMessage(FirstFriend.id).messages = [.. messages];
    }
}
