/*
 * Combines a WorkshopForm with a row below it whose button withdraws the document. The tab works
 * on the document of the PanelWorkshopDocument above it in the hierarchy, so it has to be created
 * under one. PrepareDocumentProperties loads the form, a change in the form makes the owner
 * refresh its buttons, and CanPublish answers from the form and the stored version flag.
 */
namespace Quorvanel;

/// <summary>Lets the author edit a document's description, publish a new version, or withdraw the document.</summary>
public sealed class PanelWorkshopDocumentTabEdit : VEComponent
{
    private PanelWorkshopDocument _owner = null!;
    private bool _hasNewVersion;

    internal WorkshopForm Form { get; private set; } = null!;

    /// <summary>Whether the form is valid and there is a change to publish.</summary>
    public bool CanPublish => Form.IsValid && (_hasNewVersion || Form.Differs(_owner.Document));

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PanelWorkshopDocument>()!;
        // The bottom RowStep stays free for the row with the unshare button.
        Form = widget.CreateWidget<WorkshopForm>(widget.Depth + 1, widget.ShrinkRect(0, 0, WorkshopForm.RowStep, 0));
        Form.Init(isNew: false);
        Form.Changed += _owner.RefreshButtons;

        var depth = widget.Depth + 40;
        var row = widget.CreateWidget(depth++, widget.ShrinkBottom(0, 0, 0, WorkshopForm.RowHeight));
        var half = row.widthF() / 2;
        var caption = row.CreateLabel(Font_Style.Regular, depth++, 28, row.ShrinkRect(20, half, 0, 0), Font_Alignment.Left);
        _owner.localizations.Add(caption, "ws_unshare");
        var button = row.CreateSlicedSprite(depth++, "PanelRedBgThin", row.ShrinkRect(half, 20, 4, 4));
        button.CreateSimpleSprite(depth++, "IconDel2", 36, 36, new Vector3(30 - button.widthF() / 2, 0, 0));
        var text = button.CreateLabel(Font_Style.Bold, depth, 28, button.ShrinkRect(56, 12, 0, 0)).WithOutline();
        _owner.localizations.Add(text, "unshare_text");
        button.AttackCollider().Clicked += AskToUnshare;
    }

    /// <summary>Fills the form with the document's data.</summary>
    public void PrepareDocumentProperties()
    {
        if (_owner.Document is not WorkshopLocalDocument document)
            return;
        // The result is kept, so CanPublish reflects the moment when the form was filled.
        _hasNewVersion = document.HasNewVersion();
        Form.Show(document, _hasNewVersion);
    }

    private void AskToUnshare()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        // The document is read before the question is asked, so the answer applies to it even if
        // the owner shows another one by then.
        var shared = _owner.Document.document;
        PanelPopupYesNo.AskToDestroy(VELocalization.Get("remove_share"), () =>
            WorkshopManager.UnShareDocument(shared, WorkshopOverlay.Show("unshare_succ", succeeded =>
            {
                // After a failure the owner stays open.
                if (succeeded)
                    _owner.active = false;
            })));
    }
}
