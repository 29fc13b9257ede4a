/*
 * Offers two server actions, each in its own coroutine: opening the privacy page and erasing the
 * backup. Both show the blocking panel and wait for the answer before they act on it. Erasing is
 * started from a confirmation dialog and, if it succeeds, ends with the player logged out.
 */
namespace Quorvanel;

/// <summary>
/// Tells what the server stores about the player, opens a page with that data, and erases the player's backup there.
/// </summary>
public sealed class PanelPrivacy : PanelAccountDialog
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 326, "tp_plain");

        var page = CreateRow(80, 144);
        CreateTextButton(page, page.FullRect(), "privacy_page", 26, "Panel27A", "Panel26A")
            .AddClick(UI_Effect.Choose, () => Run(OpenPrivacyPage()));

        var separator = CreateRow(150, 154);
        separator.CreateSlicedSprite(_depth++, "PanelSepratorHorz", separator.FullRect());

        var text = CreateRow(160, 300);
        text.CreateSlicedSprite(_depth++, "PanelDarkPlane", text.FullRect());
        CreateParagraph(text, "privacy_content", 26, text.ShrinkRect(BORDER_GAP, BORDER_GAP, 4, 4));

        var erase = CreateRow(310, 374);
        CreateTextButton(erase, erase.FullRect(), "erase_text", 26, "PanelRed", "PanelRedPressed")
            .AddClick(UI_Effect.Warning, AskToErase);

        CreateBackButton(FullStrip, Close);
    }

    private static IEnumerator<Wait> OpenPrivacyPage()
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        var asking = Backend.Accounts.GetPrivacyPageAsync();
        yield return Wait.For(asking);
        // The blocking panel goes before the result is examined, so it is gone whether a message
        // or the page follows.
        PanelsManager.HideUIPanel<PanelBlocking>();
        if (asking.Result.Failed)
            AccountMessages.ShowMessage("error_get_privacy", AccountMessages.Describe(asking.Result.Error.Code));
        else
            Backend.OpenPage(asking.Result.Value);
    }

    /// <summary>
    /// The coroutine is created inside the callback, so opening the dialog sends nothing to the
    /// server.
    /// </summary>
    private static void AskToErase() =>
        PanelPopupYesNo.AskToDestroy(VELocalization.Get("erase_warning"), () => Run(DoErasePlayerData()));

    /// <summary>Erases the player's backup on the server. The account and the player's folder on this machine stay.</summary>
    private static IEnumerator<Wait> DoErasePlayerData()
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        // The key comes from the current session id, so the request must be built before any
        // logout.
        var request = VES3.CreateDeleteRequest(ObjectBucket.PlayerData, VES3.BackupKey(Authentication.SessionId));
        yield return Wait.For(request.Send());
        // A denied request leads to a new login, and any other error to a message; neither logs
        // the player out here. Success uses the plain DoLogout, since the variant with a backup
        // would upload again what was just erased.
        if (request.IsDenied)
            Authentication.LogInAgain();
        else if (request.Error != null)
            AccountMessages.ShowMessage("erase_error", AccountMessages.Describe(request.Error.Code));
        else
            yield return Run(PanelPopupBasic.DoLogout());
    }
}
