/*
 * Asks for a text and sends it with a friend request. Open must be used to show the popup, since
 * it stores the receiver in the panel before showing it. Send blocks the screen until the
 * callback, which closes the popup and reports success or the error.
 */
namespace Quorvanel;

/// <summary>Sends a friend request with an optional message.</summary>
public sealed class PanelSocialFindMessage : PanelPopup
{
    private SocialPlayerProfile _profile = null!;
    private TextInput _input = null!;

    /// <param name="profile">The profile of the player who receives the request.</param>
    public static void Open(SocialPlayerProfile profile)
    {
        PanelsManager.GetUIPanel<PanelSocialFindMessage>()._profile = profile;
        PanelsManager.ShowUIPanel<PanelSocialFindMessage>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 146, "find_friend_m");
        _input = _body.CreateInput(_depth, _body.ShrinkRect(36, 36, 68, 86), "PanelFrameThinDark");
        _depth += 2;
        var strip = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(36, 36, 12, 60));
        localizations.Add(strip.CreateLabel(Font_Style.Bold, _depth++, 30, strip.FullRect()), "find_friend_mt");
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Send);
    }

    protected override void DoBeforeShown()
    {
        // The panel object is kept between showings, so the text written for an earlier player has
        // to be removed.
        _input.SetInputValue("");
        TakeFocus(_input);
    }

    private void Send()
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        // An empty text is passed on as it is, because the message is optional.
        SocialManager.SendFriendRequest(_profile, _input.Value, error =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            Close();
            if (error == null)
                PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("firend_sent")]);
            else
                SocialErrors.Show(error);
        });
    }
}
