/*
 * Builds the start screen in InitVEComponent and afterwards only switches two groups on and off:
 * the information line and the three buttons. DoBeforeShown hides both, so the screen shows
 * neither until ShowInformation or ShowAuthenticationOptions picks one. Each switch records the
 * time, and Update turns the time since then into a short shrinking animation.
 */
namespace Quorvanel;

/// <summary>The login screen: a background image with either a line of information or the three ways to play.</summary>
public sealed class PanelAuthentication : PanelBase, IUpdate
{
    private const float PopScale = 1.2f;
    private const float PopSeconds = 0.2f;
    private const int ButtonPitch = 100;

    private Widget _root_information = null!;
    private Widget _root_btns = null!;
    private Label _label_information = null!;
    private double _informationSince, _buttonsSince;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBackground();
        _root.CreateGameName(_depth++, 104, _root.ShrinkTop(0, 0, 142, 12));

        _root_information = _root.CreateWidget(_depth++, _root.ShrinkMiddle(_root.Width + 40, 80));
        _root_information.CreateSlicedSprite(_depth++, "Btn3", _root_information.FullRect());
        var line = _root_information.ShrinkRect(40, 40, 0, 0);
        _label_information = _root_information.CreateLabel(Font_Style.Bold, _depth++, 32, line);

        // Three rows need two pitches plus the height of the last button. Another choice needs one
        // more pitch here, or it would lie below the group.
        _root_btns = _root.CreateWidget(_depth++, _root.ShrinkMiddle(400, 2 * ButtonPitch + BUTTON_HEIGHT));
        CreateChoice(0, "login", () => PanelsManager.ShowUIPanel<PanelLogin>());
        CreateChoice(1, "signup", () => Authentication.Current?.OfferSignup());
        CreateChoice(2, "guest", () => Authentication.Current?.PlayAsGuest());
    }

    public void ShowInformation(string text)
    {
        _label_information.Text = text;
        SetRootInformationVisible(true);
        SetRootBtnsVisible(false);
    }

    public void ShowAuthenticationOptions()
    {
        SetRootInformationVisible(false);
        SetRootBtnsVisible(true);
    }

    public void SetRootInformationVisible(bool visible)
    {
        _root_information.SetActive(visible);
        // The time is stored on hiding too, and showing a group that is already visible plays the
        // animation again.
        _informationSince = Time.Real;
    }

    public void SetRootBtnsVisible(bool visible)
    {
        _root_btns.SetActive(visible);
        _buttonsSince = Time.Real;
    }

    public void Update()
    {
        Pop(_root_information, _informationSince);
        Pop(_root_btns, _buttonsSince);
    }

    protected override void DoBeforeShown()
    {
        SetRootInformationVisible(false);
        SetRootBtnsVisible(false);
    }

    private static void Pop(Widget group, double since)
    {
        // The scale falls from 1.2 to 1 within 0.2 seconds, so it is 1.1 after 0.1 seconds.
        // Math.Min holds the fraction at 1 from then on, and the comparison below ends the writes
        // to the transform.
        var scale = new Vector3(float.Lerp(PopScale, 1, Math.Min(1, (float)(Time.Real - since) / PopSeconds)));
        if (group.Transform.LocalScale != scale)
            group.Transform.LocalScale = scale;
    }

    private void CreateBackground()
    {
        if (Resources.AllIn("Backgrounds", ".png") is not [var path, ..] || Resources.Texture(path) is not { } image)
            return;
        image.Filter = TextureFilter.Smooth;
        // The larger ratio makes the image cover the root without distortion. An image of 1000 x
        // 500 on a root of 1000 x 1000 is scaled by 2, and 500 units stick out on either side.
        var scale = MathF.Max(_root.widthF() / image.Width, _root.heightF() / image.Height);
        _root.CreateTexture(_depth++, _root.ShrinkMiddle(image.Width * scale, image.Height * scale), image);
    }

    private void CreateChoice(int row, string key, Action choose)
    {
        var top = row * ButtonPitch;
        var button = _root_btns.CreateButton(_depth++, _root_btns.ShrinkTop(0, 0, top + BUTTON_HEIGHT, top));
        localizations.Add(button.CreateButtonLabelRegular(30), key);
        _depth++;
        button.AddClick(UI_Effect.Click, () =>
        {
            // The buttons are hidden before the action runs, so that an action which shows them
            // again isn't undone.
            SetRootBtnsVisible(false);
            choose();
        });
    }
}
