/*
 * Presents one document in three tabs and offers at most one main action: purchase, upgrade or
 * publish. Open stores the document, with its listed version if there is one, and DoBeforeShown
 * chooses the tabs and resets them. FindAction derives the action from the document, the player
 * and the selected tab, so RefreshButtons must run after any of these changes; the tabs call it
 * too when a preview or fresh data arrives. Transactions go through WorkshopManager with a
 * WorkshopOverlay callback that updates or closes the panel.
 */
namespace Quorvanel;

/// <summary>
/// Shows a document with its description and comments, and a button to buy or upgrade it. Its author can edit it here.
/// </summary>
public sealed class PanelWorkshopDocument : PanelPopup
{
    /// <summary>
    /// Indexes into the captions given to _tabs.Init; ShowTabs, Select and OpenTab use the same
    /// numbers, so the orders must agree.
    /// </summary>
    private const int Information = 0, Edit = 1, Comments = 2;
    private const int Margin = 40;

    private WorkshopTabStrip _tabs = null!;
    private PanelWorkshopDocumentTabBasic _tab_basic = null!;
    private PanelWorkshopDocumentTabEdit _tab_edit = null!;
    private PanelWorkshopDocumentTabComments _tab_comments = null!;
    private Button _closeLarge = null!, _close = null!, _purchase = null!, _upgrade = null!, _update = null!;
    private Label _price = null!;

    public WorkshopDocument Document { get; private set; } = null!;

    /// <summary>The author's current version of a document that the player has bought; null if it is no longer shared.</summary>
    public WorkshopNetworkDocument? DownloadedMappedDocument { get; private set; }

    /// <summary>The document with the newest version.</summary>
    public WorkshopDocument Latest => DownloadedMappedDocument ?? Document;

    /// <summary>
    /// True for a document the player shares. It unlocks the edit tab and replaces purchase and
    /// upgrade with publishing.
    /// </summary>
    private bool IsShared => Document is WorkshopLocalDocument { Source: WorkshopDocumentSource.LocalSharing };

    /// <summary>Opens the panel for a document.</summary>
    /// <param name="document">A listed document, or one of the player's own.</param>
    /// <param name="listed">For a bought document, or one whose creation is not on this machine, the version on the server.</param>
    public static void Open(WorkshopDocument document, WorkshopNetworkDocument? listed = null)
    {
        // Both properties are assigned together, so that opening a document without a listed
        // version clears the one left by the previous document.
        var window = PanelsManager.GetUIPanel<PanelWorkshopDocument>();
        (window.Document, window.DownloadedMappedDocument) = (document, listed);
        window.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 568, "preview");
        _tabs = _body.CreateWidget<WorkshopTabStrip>(_depth, _body.ShrinkTop(Margin, Margin, 130, 76));
        _tabs.Init(OpenTab, ("ws_tab_0_on", null), ("ws_tab_1_on", null), ("ws_tab_2_on", null));
        _depth += 5;
        CreateButtons();
        _tab_basic = CreateTab<PanelWorkshopDocumentTabBasic>();
        _tab_edit = CreateTab<PanelWorkshopDocumentTabEdit>();
        _tab_comments = CreateTab<PanelWorkshopDocumentTabComments>();
    }

    /// <summary>Shows the buttons that apply to the document and the selected tab.</summary>
    public void RefreshButtons()
    {
        // With no action the wide close button takes the full strip; otherwise the narrow one
        // leaves the right half to the action's button.
        var (action, isEnabled) = FindAction();
        _closeLarge.SetActive(action == null);
        _close.SetActive(action != null);
        // The three buttons occupy the same place, so all but the chosen one are hidden. A null
        // action matches none of them and hides all three.
        foreach (var button in (Button[])[_purchase, _upgrade, _update])
            button.SetActive(button == action);
        action?.SetIsEnabled(isEnabled);
    }

    protected override void DoBeforeShown()
    {
        if (IsShared)
            _tabs.ShowTabs(Information, Edit, Comments);
        else
            _tabs.ShowTabs(Information, Comments);
        // Empties the comments of the previous document; the new ones are requested when their tab
        // is first opened.
        _tab_comments.DoBeforeShown();
        ShowDocument();
        _tabs.Select(Information);
        // Comes after Select because FindAction reads the selected tab. ShowDocument has already
        // refreshed the buttons, but possibly with the tab selected last time.
        OpenTab(Information);
    }

    protected override void DoWhenDisable()
    {
        // Lets the two tabs drop the content they hold for this document when the panel is hidden.
        _tab_basic.CleanVEComponent();
        _tab_comments.CleanVEComponent();
    }

    private T CreateTab<T>() where T : VEComponent, new() =>
        _body.CreateWidget<T>(_depth, _body.ShrinkRect(Margin, Margin, 12, 142));

    private void CreateButtons()
    {
        _closeLarge = CreateBackButton(FullStrip, Close);
        _close = CreateBackButton(LeftHalf, Close);
        _purchase = _rootBtns.CreateButton(_depth, RightHalf, "Panel4", "Panel10");
        _purchase.GameObject.Name = "Purchase";
        _purchase.CreateButtonIcon("IconCoins", new Vector3(-50, 0, 0)).SetSize(44, 40);
        var price = _purchase.Widget.ShrinkRect(_purchase.Widget.widthF() / 2 - 16, 12, 0, 0);
        _price = _purchase.Widget.CreateLabel(Font_Style.Bold, _depth + 2, 34, price, Font_Alignment.Left);
        _price.Color = VEColors.yellow;
        _purchase.AddClick(UI_Effect.Click, Purchase);
        _depth += 3;
        _upgrade = CreateCaptionButton(RightHalf, "IconUpdate", "upgrade_ws", 34, "Panel4", "Panel10");
        _upgrade.AddClick(UI_Effect.Click, Upgrade);
        _update = CreateCaptionButton(RightHalf, "IconUpdate", "update_ws", 34, "Panel4", "Panel10");
        _update.AddClick(UI_Effect.Click, Publish);
    }

    private void OpenTab(int index)
    {
        _tab_basic.active = index == Information;
        _tab_edit.active = index == Edit;
        _tab_comments.active = index == Comments;
        // The information tab needs no step here, since ShowDocument has filled it before it is
        // opened.
        if (index == Edit)
            _tab_edit.PrepareDocumentProperties();
        else if (index == Comments)
            _tab_comments.ShowPanelTabComments();
        RefreshButtons();
    }

    /// <returns>The button for the main action and whether it is enabled; null if there is no action.</returns>
    private (Button? Button, bool IsEnabled) FindAction()
    {
        // A shared document offers publishing on the edit tab and no action elsewhere. CanPublish
        // decides whether the button can be pressed.
        if (IsShared)
            return _tabs.Selected == Edit ? (_update, _tab_edit.CanPublish) : default;
        // No action remains if there is no server version, as with a bought document that is no
        // longer shared, or if the listed document belongs to the player.
        if (Latest is not WorkshopNetworkDocument listed || listed.AuthorId == Authentication.SessionId)
            return default;
        // The document is already downloaded, so buying is ruled out and an upgrade is the one
        // possible action.
        if (WorkshopManager.ExistWorkshopDocument(WorkshopDocumentSource.Downloaded, listed.share_type, listed.id))
        {
            // Opened from a listing, Document is the listed version itself and the upgrade button
            // stays on every tab. Opened from the player's own copy, the two differ and the button
            // is limited to the information tab. It is visible but disabled without a newer
            // version or until the preview is ready.
            return Document == listed || _tabs.Selected == Information
                ? (_upgrade, listed.NewVersionAvailable && listed.IsPreviewReady())
                : default;
        }
        // The price is written here because this is the branch that shows the purchase button,
        // which keeps it current at each refresh.
        _price.Text = $"{WorkshopManager.PriceFor(listed)}";
        return (_purchase, listed.IsPreviewReady());
    }

    /// <summary>Updates the panel after the document may have changed.</summary>
    private void ShowDocument()
    {
        _tab_basic.Show();
        RefreshButtons();
    }

    private void Purchase()
    {
        if (Latest is WorkshopNetworkDocument listed)
            WorkshopManager.PurchaseDocument(listed, WorkshopOverlay.Show("download_succ", _ => ShowIfOpen(listed)));
    }

    private void Upgrade()
    {
        if (Latest is WorkshopNetworkDocument listed)
            WorkshopManager.UpgradeDocument(listed, WorkshopOverlay.Show("upgrade_succ", _ => ShowIfOpen(listed)));
    }

    private void ShowIfOpen(WorkshopDocument document)
    {
        // The player may have closed the panel or opened another document during the transaction;
        // then nothing here should be redrawn.
        if (active && Latest == document)
            ShowDocument();
    }

    private void Publish()
    {
        // Publishing needs the local document, while purchase and upgrade work on the listed one.
        if (Document is not WorkshopLocalDocument shared)
            return;
        WorkshopManager.UpdateDocument(
            shared, _tab_edit.Form.Name, _tab_edit.Form.Description, _tab_edit.Form.Price,
            WorkshopOverlay.Show("share_succ", succeeded =>
            {
                // After a failure the panel stays open, so the values in the form are kept for
                // another attempt.
                if (succeeded)
                    Close();
            }));
    }
}
