/*
 * Builds the form's rows in code, and turns the typed text back into a name, a price and a
 * description. Init has to run first, because it creates the labels and inputs that Show fills and
 * that the properties read. An edit in one of the inputs is passed on through Changed, after which
 * the owner can query IsValid and Differs. The form itself writes nothing back to the document.
 */
namespace Quorvanel;

/// <summary>The form in which an author edits a document's name, price and description.</summary>
internal sealed class WorkshopForm : VEComponent
{
    /// <summary>
    /// The step exceeds the height by 6, the gap between two rows: they start at 0, 62, 124 and so
    /// on.
    /// </summary>
    public const int RowHeight = 56, RowStep = 62;

    private PanelBase _panel = null!;
    private int _depth;
    private bool _isNew;
    private Label? _label_type;
    private Label _label_version = null!;
    private Sprite _sprite_new_version = null!;
    private TextInput _input_price = null!, _input_name = null!, _input_description = null!;

    /// <summary>Raised when the player has edited a field.</summary>
    public event Action? Changed;

    /// <summary>
    /// Trimmed, so that text of only spaces counts as no name in IsValid. The description is
    /// compared as typed.
    /// </summary>
    public string Name => _input_name.Value.Trim();

    public string Description => _input_description.Value;

    /// <summary>The price in coins; 0 if the text is not a number.</summary>
    public int Price => !int.TryParse(_input_price.Value, out var price) ? 0 : _isNew ? Math.Abs(price) : price;

    public bool IsValid => Price is >= WorkshopManager.MIN_PRICE and <= WorkshopManager.MAX_PRICE && Name != "";

    /// <param name="isNew">
    /// Whether the document is not shared yet. Then the form also shows its type, and ignores a minus sign before the price.
    /// </param>
    public void Init(bool isNew)
    {
        _isNew = isNew;
        _panel = GameObject.GetComponentInParents<PanelBase>()!;
        _depth = widget.Depth + 1;
        var top = 0;
        if (isNew)
            _label_type = CreateValue(NextRow("type"), VEColors.gold);
        else
            CreateNameInput();
        _label_version = CreateValue(NextRow("ws_version_1"), VEColors.green);
        _sprite_new_version = _label_version.CreateSimpleSprite(
            _depth++, "IconNew", new Vector3(_label_version.widthF() - 40, 0, 0));
        _input_price = CreateInput(NextRow("price_title"), "price");
        _input_price.Filter = TextFilters.Integer;
        _input_price.Limit = 5;
        _input_price.Label.Color = VEColors.yellow;
        // A new document has its name in the fourth row, after type, version and price. Otherwise,
        // the name takes the first row in place of the type.
        if (isNew)
            CreateNameInput();
        // The description gets the height that the rows leave: they end at 248 for a new document
        // (four steps of 62), and at 186 otherwise (three steps).
        CreateCaption(top, "desc_title");
        _input_description = widget.CreateInputWithLines(
            _depth, widget.ShrinkRect(widget.widthF() / 2, 20, 4, top + 4), "PanelFrameThinDark");
        _input_description.GameObject.Name = "description";
        _input_description.Changed += () => Changed?.Invoke();

        void CreateNameInput()
        {
            _input_name = CreateInput(NextRow("name_title"), "name");
            _input_name.Filter = TextFilters.FileName;
            _input_name.Limit = Services.WorkshopRules.MaxNameLength;
        }

        // Adds a caption, and returns the place for the field beside it, 4 units inside the row.
        // The variable top has already moved on, so RowStep is subtracted again: in the second
        // row, top goes from 62 to 124, and the field spans 66 to 114.
        Rect NextRow(string caption)
        {
            CreateCaption(top, caption);
            top += RowStep;
            return widget.ShrinkTop(widget.widthF() / 2, 20, top - RowStep + RowHeight - 4, top - RowStep + 4);
        }
    }

    /// <summary>Fills the form with a document's data.</summary>
    public void Show(WorkshopLocalDocument document, bool hasNewVersion)
    {
        _label_type?.Text = VELocalization.Get(ShareTypeLabels.KeyOf(document.share_type));
        _label_version.Text = $"{document.Version}";
        _sprite_new_version.SetActive(hasNewVersion);
        _input_price.SetInputValue($"{document.Price}");
        _input_name.SetInputValue(document.Name);
        _input_description.SetInputValue(document.Description);
    }

    /// <summary>Whether the form's content differs from a document.</summary>
    public bool Differs(WorkshopDocument document) =>
        (Name, Price, Description) != (document.Name, document.Price, document.Description);

    private void CreateCaption(int top, string textId) => _panel.localizations.Add(
        widget.CreateLabel(
            Font_Style.Regular, _depth++, 28, widget.ShrinkTop(20, widget.widthF() / 2, top + RowHeight, top), Font_Alignment.Left),
        textId);

    private Label CreateValue(Rect place, Color color)
    {
        var plate = widget.CreateSlicedSprite(_depth++, "PanelDarkPlane", place);
        var label = plate.CreateLabel(Font_Style.Bold, _depth++, 32, plate.ShrinkRect(12, 12, 0, 0), Font_Alignment.Left);
        label.Color = color;
        return label;
    }

    private TextInput CreateInput(Rect place, string name)
    {
        var input = widget.CreateInput(_depth, place, "PanelFrameThinDark");
        input.GameObject.Name = name;
        // The event is read when the text changes, so handlers that are added after Init are
        // called, too.
        input.Changed += () => Changed?.Invoke();
        _depth += 2;
        return input;
    }
}
