/*
 * Builds the controls for one part of a custom body and passes clicks on to the panel that owns
 * them. InitVEComponent creates the widgets, and ShowCrafting fills in what depends on the current
 * part, so it has to run before the joints tab is used. Scale and MoveJoint change the body
 * through the panel, and the refresh methods ask its DeformationShape which steps are still
 * possible. The part and the joint are not stored here but looked up when needed.
 */
using Joint = Quorvanel.DeformationShape.Joint;

namespace Quorvanel;

/// <summary>The tools of the body editor: a selector for the part, and tabs for its size and its joints.</summary>
public sealed class PanelCraftDeformationTools : PanelCraftToolsWithPreview
{
    /// <summary>The height of a row, which is lower than usual, so that all rows fit above the bar.</summary>
    private const int LineHeight = 56;

    /// <summary>
    /// The icons in _axisIcons and the rows in _scaleSteps are matched to these axes by index, so
    /// the three have to keep the same order.
    /// </summary>
    private static readonly Vector3i[] _axes = [Vector3i.right, Vector3i.up, Vector3i.forward];
    private static readonly string[] _axisIcons = ["IconAxisX", "IconAxisY", "IconAxisZ"];

    private readonly List<(Sprite Icon, Button Del, Button Add)> _scaleSteps = [];
    private readonly List<(Sprite Icon, Button Del, Button Add)> _jointSteps = [];
    private Label _label_craft_part = null!;
    private BodyPartSelector _selectors = null!;
    private Widget _root_operations = null!;
    private Widget _root_operation_copy = null!;
    private Tab _scaleTab = null!;
    private Tab _jointsTab = null!;
    private DropDownList _popup_anchors = null!;

    private PanelCraftDeformation Editor => (PanelCraftDeformation)_owner;

    private BodyPartEnum Part => Editor.CraftingBodyPart;

    /// <summary>
    /// The list has to hold one distinct text per joint, in the order of JointsOf. A value that is
    /// missing from it gives the index -1 and an exception.
    /// </summary>
    private Joint ChosenJoint => Editor.Shape.JointsOf(Part)[_popup_anchors.Items.IndexOf(_popup_anchors.Value)];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var area = _root_craft.CreateWidget(_depth++, _root_craft.ShrinkRect(0, 0, 0, FirstFreeRow * RowHeight));
        _label_craft_part = CreateButton(CreateLine(area, 0), () => ShowSelectors(!_selectors.active));
        _selectors = area.CreateWidget<BodyPartSelector>("Parts", _depth++, area.ShrinkRect(0, 0, 0, RowHeight));
        _selectors.Clicked += Editor.SelectPart;

        _root_operations = area.CreateWidget(_depth++, area.ShrinkRect(0, 0, 0, LineHeight));
        _scaleTab = CreateTab(left: 0, "op_scale", "TabBtnLA", "TabBtnLD");
        _jointsTab = CreateTab(left: Width / 2, "op_joints", "TabBtnRA", "TabBtnRD");
        CreateScaleRows(_scaleTab.Page);
        CreateJointRows(_jointsTab.Page);
        _root_operation_copy = CreateLine(_root_operations, 4);
        CreateCopyButton(_root_operation_copy);
    }

    /// <summary>Shows the current part, with the tab for its size.</summary>
    public override void ShowCrafting()
    {
        base.ShowCrafting();
        _label_craft_part.Text = VELocalization.Get($"part_{(Editor.Is4Legs ? 4 : 2)}_{Part.ToString().ToLowerInvariant()}");
        _root_operation_copy.SetActive(Part.IsLimb());
        _popup_anchors.Items.Clear();
        for (var joint = 0; joint < Editor.Shape.JointsOf(Part).Length; joint++)
            _popup_anchors.Items.Add(VELocalization.Get($"joint_{(int)Part}_{joint}"));
        // A text left from the previous part may be missing from the new list, and ChosenJoint
        // would then fail.
        _popup_anchors.Value = _popup_anchors.Items[0];
        ShowSelectors(false);
        HighlightOperationTabButton(_scaleTab);
    }

    private Widget CreateLine(Widget parent, int line) =>
        parent.CreateWidget(_depth++, parent.ShrinkTop(0, 0, (line + 1) * LineHeight, line * LineHeight));

    private Tab CreateTab(int left, string key, string openSprite, string closedSprite)
    {
        var place = _root_operations.ShrinkTopLeft(left, left + Width / 2, LineHeight - 4, 4);
        var button = _root_operations.CreateSlicedSprite(_depth++, closedSprite, place);
        var caption = button.CreateLabel(Font_Style.Bold, _depth++, 24, button.ShrinkRect(4, 4, 0, 0));
        _owner.localizations.Add(caption, key);
        var page = _root_operations.CreateWidget(_depth++, _root_operations.ShrinkRect(0, 0, 0, LineHeight));
        var tab = new Tab(button, openSprite, closedSprite, caption, page);
        button.AttackCollider().Clicked += () =>
        {
            Play(UI_Effect.Tab);
            HighlightOperationTabButton(tab);
        };
        return tab;
    }

    private void CreateScaleRows(Widget page)
    {
        foreach (var (line, axis) in _axes.Index())
            _scaleSteps.Add(CreateSteps(CreateLine(page, line), _axisIcons[line], way => Scale(axis * way)));
    }

    private void CreateJointRows(Widget page)
    {
        _popup_anchors = page.CreateWidget<DropDownList>("Joint", _depth++, page.ShrinkTop(0, 0, LineHeight - 4, 4));
        _popup_anchors.Chosen += _ => RefreshBtnJointsStatus();
        // The icons X and Z are provisional, as RefreshBtnJointsStatus replaces them. The callback
        // gets the number of the row, because its axis depends on the joint that is chosen at the
        // time of the click.
        foreach (var axis in Enumerable.Range(0, 2))
            _jointSteps.Add(CreateSteps(CreateLine(page, axis + 1), _axisIcons[2 * axis], way => MoveJoint(axis, way)));
    }

    private void CreateCopyButton(Widget row)
    {
        var caption = CreateButton(row, () => AskBeforeLoss("copy_warning", Editor.CopyOppositeLimb));
        caption.FontSize = 18;
        caption.MaxLines = 2;
        _owner.localizations.Add(caption, "btn_copy_desc");
    }

    /// <summary>
    /// The figure and the tabs share the space below the part's button, so showing one hides the
    /// other.
    /// </summary>
    private void ShowSelectors(bool areShown)
    {
        _selectors.Show(Editor.Is4Legs, Part);
        _selectors.active = areShown;
        _root_operations.SetActive(!areShown);
    }

    private void HighlightOperationTabButton(Tab tab)
    {
        _scaleTab.Show(tab == _scaleTab);
        _jointsTab.Show(tab == _jointsTab);
        if (tab == _scaleTab)
            RefreshBtnScalesStatus();
        else
            RefreshBtnJointsStatus();
    }

    private void RefreshBtnScalesStatus()
    {
        Editor.UpdateJoints(chosen: null);
        foreach (var (axis, (_, shrink, grow)) in _axes.Zip(_scaleSteps))
        {
            // A step takes two voxels, or four in HD, and something has to remain: at normal
            // resolution a width of 4 can shrink to 2, but 2 - 2 = 0 is refused.
            shrink.SetIsEnabled(Editor.Shape.CanScale(Part, -axis));
            grow.SetIsEnabled(Editor.Shape.CanScale(Part, axis));
            // The button can still be clicked when it looks disabled, and then explains the limit.
            grow.IsUsable = true;
        }
    }

    private void RefreshBtnJointsStatus()
    {
        var joint = ChosenJoint;
        Editor.UpdateJoints(joint);
        // A joint on a side that faces along X gets the rows Y and Z, while one on the top or
        // bottom gets X and Z.
        foreach (var (axis, (icon, back, forth)) in joint.Axes.Zip(_jointSteps))
        {
            icon.SpriteName = _axisIcons[Array.IndexOf(_axes, axis)];
            back.SetIsEnabled(Editor.Shape.CanMove(joint, -axis));
            forth.SetIsEnabled(Editor.Shape.CanMove(joint, axis));
        }
    }

    /// <summary>
    /// The mouse wheel can send both directions from either button, so the sign of the step decides
    /// what happens. Growth beyond the limit is explained, possible shrinking is confirmed first,
    /// and impossible shrinking is ignored.
    /// </summary>
    private void Scale(Vector3i delta)
    {
        var limit = Editor.Shape.Limit;
        var isPossible = Editor.Shape.CanScale(Part, delta);
        var grows = delta >= Vector3i.zero;
        if (grows && isPossible)
            Editor.ScaleDeformationPart(delta);
        else if (grows)
            PanelPopupOk.Refuse(VELocalization.Get("def_err", limit.x, limit.y, limit.z));
        else if (isPossible)
            AskBeforeLoss("reduce_warning", () => Editor.ScaleDeformationPart(delta));
    }

    private void MoveJoint(int axis, int way)
    {
        Editor.AdjustJoint(ChosenJoint, ChosenJoint.Axes[axis] * way);
        // AdjustJoint does not recreate the chunks or redraw the markers, so the markers and
        // buttons are updated here.
        RefreshBtnJointsStatus();
    }

    private static void AskBeforeLoss(string question, Action change)
    {
        Play(UI_Effect.Warning);
        PanelPopupYesNo.AskToDestroy(VELocalization.Get(question), change);
    }

    /// <summary>
    /// Show affects its own tab alone, so HighlightOperationTabButton calls it on both to keep just
    /// one page open.
    /// </summary>
    private sealed record Tab(Sprite Button, string OpenSprite, string ClosedSprite, Label Caption, Widget Page)
    {
        public void Show(bool isOpen)
        {
            Button.SpriteName = isOpen ? OpenSprite : ClosedSprite;
            Caption.Color = isOpen ? VEColors.green : VEColors.gray;
            Page.SetActive(isOpen);
        }
    }
}
