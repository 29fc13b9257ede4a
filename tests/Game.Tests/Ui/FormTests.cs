/*
 * Tests the fields of a form, which hold, check and save values, and the rows that
 * PanelConfigurations builds for them. Field tests use the classes alone, either with a room and a
 * name, whose values go to the player's settings, or with functions for reading and saving. Row
 * tests create rows in _form and call ResetConfigurations before they read places or click. Loaded
 * reads a field's saved value, or its default.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class FormTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly PanelConfigurations _form;

    public FormTests()
    {
        VELocalization.LoadTexts();
        var ground = WidgetRoot.Create("Ground", VEConfiguration.LayerUIPanel1, 1).GameObject.AddComponent<WidgetPanel>();
        _form = ground.Transform.CreateWidget<PanelConfigurations>(0, new Rect(-300, -250, 600, 500));
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void RoomOptionsAreRememberedForTheNextRoom()
    {
        var time = new FieldMetaSlider("QV", "TIME", 10) { rangeInteger = (5, 35) };
        var paintings = new FieldMetaToggle("QV", "ALLOWPAINTINGS", true);
        var mode = new FieldMetaDropdown("QV", "MODE", 1);
        var password = new FieldMetaInput("", "PASSWORD", "");
        (time.Value, paintings.Value, mode.Value, password.Value) = (20.5f, false, 2, "secret");

        // The options were saved under names in capitals, so finding them here shows that case
        // does not matter.
        Assert.Equal(20.5f, Loaded(new FieldMetaSlider("qv", "time", 10)));
        Assert.False(Loaded(new FieldMetaToggle("qv", "allowpaintings", true)));
        Assert.Equal(2, Loaded(new FieldMetaDropdown("qv", "mode", 1)));
        // The password field belongs to no room, so its value is not kept, and loading gives the
        // default instead of "secret".
        Assert.Equal("", Loaded(password));
        // The slider has an integer range: its value stays 20.5, but as a text it is "20".
        Assert.Equal(("20", "False"), (time.GetValueAsString(), paintings.GetValueAsString()));
    }

    /// <summary>
    /// "NaN" is a case of its own because it can be parsed as a float, yet it must not become the
    /// slider's value.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("many")]
    [InlineData("NaN")]
    public void AnInvalidSavedValueGivesTheDefault(string stored)
    {
        VEPlayerData.Settings.SetRoomField("qv", "field", stored);
        Assert.Equal(3, Loaded(new FieldMetaRadio("qv", "field", 3)));
        Assert.Equal(0.5f, Loaded(new FieldMetaSlider("qv", "field", 0.5f)));
        Assert.True(Loaded(new FieldMetaToggle("qv", "field", true)));
    }

    [Fact]
    public void OnlyChangedValuesAreSaved()
    {
        var kept = new List<float>();
        var field = new FieldMetaSlider(0.3f, () => 0.3f, kept.Add) { rangeFloat = (0, 1) };
        field.LoadValue();
        // This float differs slightly from 0.3f, but the field has to treat it as unchanged, so
        // neither this nor the reset saves anything.
        field.Value = 0.3000001f;
        field.ResetValue();
        Assert.Empty(kept);
        field.Value = 0.8f;
        field.ResetValue();
        Assert.Equal([0.8f, 0.3f], kept);
    }

    [Fact]
    public void ASliderThatIsPutBackHasItsOldValue()
    {
        var field = new FieldMetaSlider(0, null, null) { rangeInteger = (2, 24) };
        // Most shares of this range, such as 1/22 for 3 players, are not exact as floats, so each
        // whole number has to survive the way there and back.
        for (var players = 2; players <= 24; players++)
        {
            field.Value = players;
            field.Share = field.Share;
            Assert.Equal(players, field.Value);
        }
    }

    [Fact]
    public void ASliderSaysWhatItStandsFor()
    {
        var players = new FieldMetaSlider(13, null, null) { rangeInteger = (2, 24), text_on_slider_id = "x_players" };
        // The middle of 2 to 24 is 2 + 0.5 * 22 = 13.
        players.Share = 0.5f;
        Assert.Equal((13, VELocalization.Get("x_players", 13)), (players.Value, players.GetFinalTextOnSlider()));
        var opacity = new FieldMetaSlider(0.3f, null, null) { rangeFloat = (0, 1), text_on_slider_id = "percent" };
        Assert.Equal("30%", opacity.GetFinalTextOnSlider());
        var teams = new FieldMetaSlider(1, null, null) { rangeInteger = (1, 6), text_on_slider_id = "bed_wars_mode" };
        Assert.Equal(VELocalization.Get("solo"), teams.GetFinalTextOnSlider());
        teams.Value = 4;
        Assert.Equal("[FFFF55]4[-] [55FF55]Vs[-] [FFFF55]4[-]", teams.GetFinalTextOnSlider());
    }

    [Fact]
    public void RowsCloseUpWhenOneIsHiddenAndMakeRoomWhenASwitchOpensMore()
    {
        var chat = new FieldMetaToggle(false, null, null) { title_id = "settings_chat" };
        // The 232 high part below this row is shown while the switch is off, which it is at first.
        var first = _form.CreateFieldToggle<Colors>(chat, 232, shownWhenTrue: false);
        var second = _form.CreateField(new FieldMetaToggle("", "second", true) { title_id = "settings_sound" });
        var third = _form.CreateField(new FieldMetaInput("", "third", "") { title_id = "room_name" });
        _form.ResetConfigurations();
        // A row takes 72, and the open part 232 more: the second row is at 214 - 72 - 232 = -90,
        // the third at -162.
        Assert.Equal([214, 214 - 72 - 232, 214 - 2 * 72 - 232], Places());

        // The click hits the switch of the first row and turns it on, so its open part closes and
        // the rows move up by 232.
        _scene.Click(new Vector2(218, 214));
        Assert.Equal([214, 142, 70], Places());
        _form.SwitchFieldVisible("second", false);
        Assert.Equal(142, third.localPosition.Y);
        _form.SwitchFieldVisible("second", true);
        Assert.Equal([214, 142, 70], Places());

        float[] Places() => [first.localPosition.Y, second.localPosition.Y, third.localPosition.Y];
    }

    [Fact]
    public void AFormThatIsBuiltAgainUsesItsRowsAgain()
    {
        Build(2);
        var rows = Rows();
        Build(2);
        Assert.Equal(rows, Rows());
        Build(3);
        // One input more than before may add only one row; the others have to come from the
        // earlier builds.
        Assert.Equal(rows.Length + 1, Rows().Length);

        void Build(int inputs)
        {
            _form.PrepareForUse();
            // The first row is hidden, so the test also covers the reuse of a row that was not
            // visible.
            for (var i = 0; i < inputs; i++)
                _form.CreateField(new FieldMetaInput("", $"{i}", "") { title_id = "room_name" }).active = i != 0;
            _form.CreateField(new FieldMetaRadio("", "radio", 0) { title_id = "room_mode", readableOptions = ["min", "max"] });
            _form.ResetConfigurations();
        }

        FieldControl[] Rows() => [.. _form.GameObject.GetComponentsBelow<FieldControl>()];
    }

    [Fact]
    public void AClickChangesAChoiceAndRaisesItsEvent()
    {
        var reported = new List<int>();
        var mode = new FieldMetaDropdown(2, null, null)
        {
            title_id = "room_mode",
            readable_options_ids = ["solo_mode", "classic_mode", "survival_mode"],
            onValueChanged = reported.Add,
        };
        var button = _form.CreateField(mode).GameObject.GetComponentsBelow<Button>().Single();
        _form.ResetConfigurations();
        button.Click();
        button.Click();
        // The choice starts at 2, the last of three, so the first click goes round to 0 and the
        // second to 1. ResetConfigurations itself reports nothing.
        Assert.Equal([0, 1], reported);
        Assert.Equal(VELocalization.Get("classic_mode"), button.GameObject.GetComponentsBelow<Label>().Single().Text);
    }

    private static T Loaded<T>(FieldMetaValue<T> field) where T : IParsable<T>
    {
        field.LoadValue();
        return field.Value;
    }

    /// <summary>
    /// Content for the part that a switch opens; the test needs only its height, so it does nothing
    /// when shown.
    /// </summary>
    private sealed class Colors : FieldControlToggleOperations
    {
        public override void OnActive() { }
    }
}
