namespace Quorvanel;

/// <summary>Asks the player to rate the build under review with one to five stars.</summary>
public sealed class PanelPopupRate : PanelPopup
{
    private const int Margin = 36, StarSize = 56;

    /// <summary>The player whose build is rated.</summary>
    public RemotePlayer? remotePlayer;

    /// <summary>The callback that receives the rating, which is the number of stars minus one.</summary>
    public Action<int>? onRate;

    private readonly Sprite[] _stars = new Sprite[BuildRatings.MaxRating + 1];
    private Image _icon = null!;
    private Label _label = null!, _labelInformation = null!;
    private int _resultStars;

    /// <param name="value">The rating.</param>
    /// <param name="force_english">Whether to return an English text, for messages to other players.</param>
    public static string GetStarsInformation(int value, bool force_english = false) =>
        VELocalization.Get(force_english, $"stars_{Math.Clamp(value, 0, BuildRatings.MaxRating)}");

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(700, 240, "rate");
        CreateConfirmButton(FullStrip, UI_Effect.Close, Confirm);
        CreateBuilder(_body.CreateWidget(_depth++, _body.ShrinkTop(Margin, Margin, 134, 78)));
        CreateStars(_body.CreateWidget(_depth++, _body.ShrinkRect(Margin, Margin, 76, 146)));
        var verdict = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(Margin, Margin, 16, 64));
        _labelInformation = verdict.CreateLabel(Font_Style.Regular, _depth++, 32, verdict.FullRect()).WithOutline();
    }

    protected override void DoBeforeShown()
    {
        _icon.Texture = remotePlayer?.avatar;
        _label.Text = VEColors.Highlight(remotePlayer?.nickName);
        Choose(0);
    }

    private void CreateBuilder(Widget row)
    {
        _icon = row.CreateTexture(_depth++, row.ShrinkLeft(0, row.Height, 0, 0));
        var plate = row.CreateSlicedSprite(_depth++, "PanelDarkPlane", row.ShrinkRect(68, 0, 10, 0));
        _label = plate.CreateLabel(Font_Style.Dynamic, _depth++, 24, plate.ShrinkRect(12, 0, 0, 0), Font_Alignment.Left);
        row.CreateSlicedSprite(_depth++, "PanelSepratorHorz", row.ShrinkBottom(68, 0, 0, 4));
    }

    private void CreateStars(Widget row)
    {
        foreach (var rating in Enumerable.Range(0, _stars.Length))
        {
            var button = row.CreateButton(_depth, row.ButtonPlace(rating, _stars.Length));
            button.GameObject.Name = $"Star{rating + 1}";
            button.SetKey(Key.D1 + rating);
            button.AddClick(UI_Effect.Tab, () => Choose(rating));
            _stars[rating] = button.Widget.CreateSimpleSprite(_depth + 1, "IconStarGray", StarSize, StarSize);
        }
        _depth += 6;
    }

    private void Choose(int rating)
    {
        _resultStars = rating;
        foreach (var (index, star) in _stars.Index())
            star.SpriteName = index <= rating ? "IconStar" : "IconStarGray";
        _labelInformation.Text = GetStarsInformation(rating);
        // The text for the lowest rating is as dark as its background, so it has a white outline.
        _labelInformation.EffectColor = rating == 0 ? Color.White : Color.Black;
    }

    private void Confirm()
    {
        onRate?.Invoke(_resultStars);
        Close();
    }
}
