/*
 * Shows a followed author as a social card with two buttons, one to open the author's page and one
 * to unfollow. SetFollowing assigns the author and may be called again to reuse the row for
 * another one. Update passes the current icon to the card again, so a portrait that is replaced
 * elsewhere appears without another call of SetFollowing.
 */
namespace Quorvanel;

/// <summary>The row of an author whom the player follows.</summary>
public sealed class PanelWorkshopFollowing : VEComponent, IUpdate
{
    private const int ButtonWidth = 128;

    private VEDataFollowed? _author;
    private PanelSocialCard _card = null!;

    protected override void InitVEComponent()
    {
        _card = widget.CreateWidget<PanelSocialCard>(widget.Depth + 1, widget.ShrinkRect(0, 2 * ButtonWidth, 0, 0));
        AddButton(widget, 1, "IconDelete", "delete", VEColors.darkYellow, AskToUnfollow);
        AddButton(widget, 0, "IconEye", "view_text", VEColors.green, () => PanelWorkshopAuthor.Open(_author!.id, _author.name));
    }

    public void SetFollowing(VEDataFollowed author)
    {
        _author = author;
        // The portrait is read from its file only if the author has no icon yet, and then stays
        // with the author object.
        author.icon ??= VETexture.TextureFromFile(WorkshopManager.GetPortraitPath(author.id), limitSize: true);
        _card.ShowPlayer(IconOf(author), author.name, $"[55FF55]{author.followed_time.ToLocalTime():yyyy-MM-dd  HH:mm}[-]");
    }

    /// <summary>Updates the portrait, which may change when the author's page is opened.</summary>
    public void Update() => _card.ShowAvatar(IconOf(_author));

    private static Texture? IconOf(VEDataFollowed? author) => author?.icon;

    /// <param name="place">The button's position, counted from the right.</param>
    private static void AddButton(Widget row, int place, string icon, string textId, Color color, Action click)
    {
        // Place 1 spans 256 to 128 from the right edge, place 0 the last 128.
        var rect = row.ShrinkRight((place + 1) * ButtonWidth, place * ButtonWidth, 0, 0);
        var button = row.CreateButtonWithIconLabel(row.Depth + 10, rect, icon, textId, "Panel27A", "Panel27", click, 48);
        button.GameObject.GetComponentsBelow<Label>().First().Color = color;
    }

    private void AskToUnfollow()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        // The id is copied, because the row may show another author when the player answers.
        var id = _author!.id;
        PanelPopupYesNo.AskToDestroy(
            VELocalization.Get("del_fow_waring"), () => WorkshopManager.UnFollowAuthor(id, WorkshopOverlay.Show()));
    }
}
