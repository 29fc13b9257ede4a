/*
 * Collects the name, price and description of a new document in a WorkshopForm and then hands the
 * document to WorkshopManager. Open stores the document, DoBeforeShown puts it into the form, and
 * Upload copies the form's values back into it. The upload button is enabled only while the form
 * is valid.
 */
namespace Quorvanel;

/// <summary>Asks for a name, a price and a description before a creation is shared.</summary>
public sealed class PanelWorkshopShare : PanelPopup
{
    private const int Margin = 40;

    private WorkshopLocalDocument _document = null!;
    private WorkshopForm _form = null!;
    private Label _label_information = null!;
    private Button _btn_upload = null!;

    /// <param name="document">The document that <see cref="WorkshopManager.CreateDocumentForSharing"/> has created.</param>
    /// <param name="name">The suggested name.</param>
    public static void Open(WorkshopLocalDocument document, string name)
    {
        // The form is filled from the document, so the suggested name has to be set before the
        // panel is shown.
        document.Name = name;
        var popup = PanelsManager.GetUIPanel<PanelWorkshopShare>();
        popup._document = document;
        popup.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(860, 520, "share_workshop");
        _form = _body.CreateWidget<WorkshopForm>(_depth, _body.ShrinkRect(Margin, Margin, 66, 76));
        _form.Init(isNew: true);
        _form.Changed += RefreshUploadButton;
        _depth += 30;
        var line = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(36, 36, 12, 60));
        _label_information = line.CreateLabel(Font_Style.Bold, _depth++, 28, line.ShrinkRect(12, 12, 0, 0));
        CreateBackButton(LeftHalf, Close);
        _btn_upload = CreateCaptionButton(RightHalf, "IconUpload2", "upload_title", 34, "Panel4", "Panel10");
        _btn_upload.AddClick(UI_Effect.Click, Upload);
    }

    protected override void DoBeforeShown()
    {
        _label_information.Text = VELocalization.Get("price_tip", WorkshopManager.MIN_PRICE, WorkshopManager.MAX_PRICE);
        _form.Show(_document, hasNewVersion: false);
        // Sets the button for the values just shown, without relying on the form to raise Changed.
        RefreshUploadButton();
    }

    private void RefreshUploadButton() => _btn_upload.SetIsEnabled(_form.IsValid);

    private void Upload()
    {
        (_document.Name, _document.Price, _document.Description) = (_form.Name, _form.Price, _form.Description);
        // The document already holds the new values when the request starts. The panel closes only
        // after a success; otherwise it stays open with the player's entries.
        WorkshopManager.ShareDocument(_document, WorkshopOverlay.Show("share_succ", succeeded =>
        {
            if (succeeded)
                Close();
        }));
    }
}
