namespace Quorvanel;

/// <summary>An entry of an <see cref="OfferList"/>: how its cell looks, what it costs and what choosing it does.</summary>
public sealed record Offer
{
    public required Action<PanelCell> FillCell { get; init; }

    /// <summary>Whether the player uses this item now. The list then opens with it selected.</summary>
    public required bool IsChosen { get; init; }

    /// <summary>Stores the choice in the player's record. Only called for items that the player owns.</summary>
    public required Action Choose { get; init; }

    /// <summary>Shows the item in the preview, whether the player owns it or not.</summary>
    public required Action Show { get; init; }

    /// <summary>The price of the item and how it is bought; null if it is never sold.</summary>
    public Sale? Sale { get; init; }

    /// <summary>The text below the preview.</summary>
    public string? Information { get; init; }

    /// <summary>The workshop's data for an item that the player has created; null for the game's own.</summary>
    public Shareable? Shareable { get; init; }

    /// <summary>The buttons beside the price.</summary>
    public IReadOnlyList<OfferButton> Buttons { get; init; } = [];
}

/// <summary>Describes how an item is bought.</summary>
/// <param name="Purchase">Gives the item to the player, who has paid already.</param>
/// <param name="IsPackage">Whether the player can buy more of an item that is already owned.</param>
public sealed record Sale(int Price, Func<bool> IsOwned, Action Purchase, bool IsPackage = false)
{
    /// <summary>Whether there is nothing to buy, because the player has created the item, but it is empty.</summary>
    private bool IsBlank { get; init; }

    public bool IsOpen => !IsBlank && (IsPackage || !IsOwned());

    /// <summary>Describes how the player buys an item that the player has built.</summary>
    public static Sale Of<T>(T crafted) where T : VEItemPersistent, IOwnCraftedItem =>
        new(crafted.price, () => crafted.IsAvailable, crafted.Purchase) { IsBlank = crafted.IsEmpty };
}

/// <param name="Key">The key of one of the buttons of <see cref="PanelPreview"/>.</param>
public sealed record OfferButton(string Key, Action Click)
{
    public static OfferButton Edit(Action openEditor) => new(PanelPreview.BTN_EDIT, openEditor);

    /// <summary>Creates a button that asks for confirmation before it deletes something.</summary>
    /// <param name="question">The localization key of the question.</param>
    public static OfferButton Delete(string question, Action delete) => new(PanelPreview.BTN_DELETE, () =>
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        PanelPopupYesNo.AskToDestroy(VELocalization.Get(question), delete);
    });

    /// <summary>Creates a delete button for something that can be shared in the workshop.</summary>
    /// <param name="question">The localization key of the question.</param>
    /// <param name="type">The kind of document in the workshop.</param>
    /// <param name="id">The id of its record, or the name of the skin.</param>
    /// <param name="delete">The callback that deletes it.</param>
    public static OfferButton Delete(string question, WorkshopShareType type, string? id, Action delete) =>
        new(PanelPreview.BTN_DELETE, () => ShareGuard.AskToDelete(type, id, question, delete));
}

/// <param name="Header">The localization key of the title above the offers; null if there is none.</param>
/// <param name="Add">The callback of a last cell with a plus; null if there is no such cell.</param>
public sealed record OfferGroup(IEnumerable<Offer> Offers, string? Header = null, Action? Add = null);
