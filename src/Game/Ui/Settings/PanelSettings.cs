/*
 * Builds a form whose fields each hold a getter and a setter for a static member of
 * VEPlayerData.Settings, so this class keeps no copy of the values. InitVEComponent creates the
 * header first, then the band of buttons along the lower edge, and last the form that fills the
 * space between them. Values are refreshed together with the texts, and Leave saves the player
 * data on the way back.
 */
using static Quorvanel.VEPlayerData.Settings;

namespace Quorvanel;

/// <summary>The player's settings, with buttons for language, texture pack and controls. A change takes effect at once.</summary>
public sealed class PanelSettings : PanelWithHeader
{
    private const int ButtonsHeight = 120;
    private const int MessageColorHeight = 232;

    private PanelConfigurations _panel_configuration = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The lambda reads the field only when clicked, which matters because CreateForm assigns
        // it after this call.
        SetHeaderPanel("settings", Leave, "IconRefresh", () => _panel_configuration.ResetConfigurationsToDefaultValue());
        CreateButtons();
        CreateForm();
    }

    /// <summary>Refreshes the texts, and also all values; called before each showing.</summary>
    public override void RefreshLocalizations()
    {
        base.RefreshLocalizations();
        _panel_configuration.ResetConfigurations();
    }

    private void CreateButtons()
    {
        List<(string Icon, string Key, Action Click)> buttons =
        [
            ("IconLanguage", "language", () => PanelsManager.ShowUIPanel<PanelPopupLanguage>()),
            ("IconTexturePack", "tps", OpenScreen<PanelTexturePacks>),
            ("IconControl", "ccs", OpenScreen<PanelControls>),
        ];

        var band = _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkBottom(0, 0, 0, ButtonsHeight));
        var width = band.widthF() / buttons.Count;
        foreach (var (i, (icon, key, click)) in buttons.Index())
        {
            // Each button spans from i to i + 1 widths: in a band 1200 wide, the three buttons
            // start at 0, 400 and 800. Another entry in the list narrows them all.
            var place = band.ShrinkLeft(i * width, (i + 1) * width, 0, 0);
            band.CreateButtonWithIconLabel(_depth, place, icon, key, "Panel7A", "Panel13A", click);
            _depth += 3;
        }
    }

    private void CreateForm()
    {
        var form = _root.CreateWidget<PanelConfigurations>(0, _root.ShrinkRect(0, 0, ButtonsHeight, HEADER_HEIGHT));
        form.SetBackground("PanelNoTopBottom");
        form.PrepareForUse();
        foreach (var field in Sliders(VEPlayerDataGenerator.BlankSettings()))
            form.CreateField(field);
        // The radio works with the index of an option while the setting is a bool: 0 is the
        // touchpad (false), 1 the joystick (true). The order of readableOptions must match this.
        form.CreateField(new FieldMetaRadio(0, () => Joystick ? 1 : 0, option => Joystick = option == 1)
        {
            title_id = "settings_ctl", readableOptions = ["touchpad", "joystick"],
        });
        form.CreateField(Switch("settings_classic_build", () => ClassicBuild, on => ClassicBuild = on));
        form.CreateField(Switch("settings_share_skins", () => ShareSkin, on => ShareSkin = on));
        // The part for the message colour belongs to this switch and shows while chat is not
        // muted.
        form.CreateFieldToggle<PanelSettingsMessageColor>(
            Switch("settings_chat", () => MuteChat, on => MuteChat = on), MessageColorHeight, shownWhenTrue: false);
        form.CreateField(Switch("settings_sound", () => MuteSound, on => MuteSound = on, OnSoundSwitched));
        form.CreateField(Switch("settings_voice", () => MuteVoice, on => MuteVoice = on));
        form.CreateField(Switch("settings_vibrate", () => MuteVibrate, on => MuteVibrate = on));
        _panel_configuration = form;
    }

    /// <summary>
    /// The defaults come from blank settings, not from the player's current ones, so that a reset
    /// has fixed values to return to.
    /// </summary>
    private static FieldMetaSlider[] Sliders(VEDataSettings defaults) =>
    [
        new(defaults.distance, () => Distance, value => Distance = value)
        {
            title_id = "settings_vd", rangeInteger = (46, 128), text_on_slider_id = "x_blocks",
        },
        new(defaults.fov, () => Fov, value => Fov = value)
        {
            title_id = "settings_fov", rangeFloat = (60, 80), text_on_slider_id = "x_degrees",
        },
        new(defaults.seneitivity, () => Seneitivity, value => Seneitivity = value)
        {
            title_id = "settings_sen", rangeFloat = (0.1f, 1), text_left_id = "min", text_right_id = "max",
        },
        new(defaults.transparent, () => Transparent, value => Transparent = value)
        {
            title_id = "settings_alpha", rangeFloat = (0.01f, 1), text_on_slider_id = "percent",
        },
    ];

    /// <summary>
    /// Each switch has false as its default, whatever the blank settings contain.
    /// </summary>
    private static FieldMetaToggle Switch(string title, Func<bool> get, Action<bool> set, Action<bool>? switched = null) =>
        new(false, get, set) { title_id = title, onToggleStatusChanged = switched };

    /// <summary>
    /// Muting stops all audio, so unmuting has to start the music again, which happens only while
    /// there is a current lobby.
    /// </summary>
    private static void OnSoundSwitched(bool isMuted)
    {
        if (isMuted)
            VEAudioPlayer.instance?.StopAllAudios();
        else if (Lobby.Current != null)
            LobbyMapMeta.actived?.RefreshMusic();
    }

    /// <summary>
    /// Runs for the left header button and for Escape, its shortcut. Hiding the screen in another
    /// way, such as with HideAllUIPanels, does not pass through this save.
    /// </summary>
    private void Leave()
    {
        VEPlayerData.SavePlayerData(force_update: false);
        ShowPrevPanels();
    }
}
