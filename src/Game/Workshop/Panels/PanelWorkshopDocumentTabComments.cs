/*
 * Switches between a list of comments and a form for writing one, which share the same area. The
 * owner calls DoBeforeShown when it opens and ShowPanelTabComments when the tab is selected; the
 * first selection starts the search, and later ones reuse the list. Writing is enabled once the
 * list reports its load, and Send adds the accepted comment to that list without searching again.
 */
namespace Quorvanel;

/// <summary>Shows the comments on a document, and a form to write one.</summary>
public sealed class PanelWorkshopDocumentTabComments : VEComponent
{
    private const int ButtonHeight = 64;

    private PanelWorkshopDocument _owner = null!;
    private Widget _root_comments = null!;
    private Button _btn_leave_comment = null!;
    private InfiniteList _infinite_list = null!;
    /// <summary>
    /// Set when the search is started, not when it ends, so switching tabs during loading does not
    /// start a second one. CleanVEComponent resets it for the next document.
    /// </summary>
    private bool _is_searching_comments;
    private Widget _root_comment_new = null!;
    private TextInput _input_comment = null!;

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PanelWorkshopDocument>()!;
        CreateList(widget.Depth + 1);
        CreateForm(widget.Depth + 1);
    }

    public void DoBeforeShown()
    {
        CleanVEComponent();
        // Stays disabled until the callback of PrepareList runs, so no comment can be added to a
        // list that is not yet prepared.
        _btn_leave_comment.SetIsEnabled(false);
    }

    public override void CleanVEComponent()
    {
        // Discards an unsent draft, which would otherwise appear under the next document.
        _input_comment.SetInputValue("");
        _is_searching_comments = false;
        _infinite_list.CleanVEComponent();
    }

    /// <summary>Shows the comments, which are loaded once each time the panel is opened.</summary>
    public void ShowPanelTabComments()
    {
        // Returning to the tab shows the list even if the form was open before; the draft stays in
        // the input.
        ShowForm(false);
        if (_is_searching_comments)
            return;
        _is_searching_comments = true;
        _infinite_list.PrepareList<PanelWorkshopDocumentTabCommentsCell>(
            1, PanelWorkshopDocumentTabCommentsCell.MinHeight, WorkshopManager.SearchComments(1, _owner.Document.id),
            _ => _btn_leave_comment.SetIsEnabled(true));
    }

    private void CreateList(int depth)
    {
        _root_comments = widget.CreateWidget(depth++, widget.FullRect());
        _infinite_list = _root_comments.CreateWidget<InfiniteList>(depth++, _root_comments.ShrinkRect(0, 0, ButtonHeight + 6, 0));
        _infinite_list.InitInfiniteList("empty_cms", empty_create_background: true);
        _btn_leave_comment = _root_comments.CreateButton(
            depth, _root_comments.ShrinkBottom(0, 0, 0, ButtonHeight), "Panel27A", "Panel26A");
        _btn_leave_comment.CreateButtonIcon("IconComments", Font_Alignment.Left).ResizeSimpleSprite(44);
        _owner.localizations.Add(_btn_leave_comment.CreateButtonLabel(30), "write_review");
        _btn_leave_comment.AddClick(UI_Effect.Click, () => ShowForm(true));
    }

    private void CreateForm(int depth)
    {
        _root_comment_new = widget.CreateWidget(depth++, widget.FullRect());
        _input_comment = _root_comment_new.CreateInputWithLines(
            depth, _root_comment_new.ShrinkRect(0, 0, ButtonHeight + 6, 0), "PanelFrameThinDark");
        // Limits the length while typing, so Send checks for blank text but not for length.
        _input_comment.Limit = WorkshopRules.MaxCommentLength;
        depth += 2;
        var half = _root_comment_new.widthF() / 2;
        // Goes back to the list without clearing the input, so the draft is still there when the
        // form is opened again.
        AddButton(_root_comment_new.ShrinkBottom(0, half + 3, 0, ButtonHeight), "IconComments", UI_Effect.Close, () => ShowForm(false));
        AddButton(_root_comment_new.ShrinkBottom(half + 3, 0, 0, ButtonHeight), "IconSend", UI_Effect.Click, Send);

        // Reads depth when called, which is after the increase above, so both buttons lie over the
        // input.
        void AddButton(Rect place, string icon, UI_Effect sound, Action click)
        {
            var button = _root_comment_new.CreateButton(depth, place, "Panel27A", "Panel26A");
            button.CreateButtonIcon(icon);
            button.AddClick(sound, click);
        }
    }

    private void ShowForm(bool isWriting)
    {
        _root_comments.SetActive(!isWriting);
        _root_comment_new.SetActive(isWriting);
        // Puts the cursor into the input once the form is active, so the player can type at once.
        if (isWriting)
            Focus.Set(_input_comment);
    }

    private void Send()
    {
        // Empty or blank text is ignored silently: no overlay appears and no request is sent.
        if (string.IsNullOrWhiteSpace(_input_comment.Value))
            return;
        // Kept so that the callback can tell whether the panel still shows the document the
        // comment was written for.
        var id = _owner.Document.id;
        var finish = WorkshopOverlay.Show();
        WorkshopManager.CommitComment(id, _input_comment.Value, (result, comment) =>
        {
            // Called before the checks, because the overlay must receive the result even if the
            // panel was closed or the comment failed.
            finish(result);
            // A null comment means nothing was accepted; the form then stays open with its text,
            // so the player can send it again.
            if (comment == null || !_owner.active || _owner.Document.id != id)
                return;
            _input_comment.SetInputValue("");
            ShowForm(false);
            // Adds the returned comment to the loaded list, which keeps the pages already fetched.
            _infinite_list.EnQueue(comment);
        });
    }
}
