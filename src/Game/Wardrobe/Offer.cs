namespace Quorvanel;

/// <summary>An entry of an <see cref="OfferList"/>: how its cell looks, what it costs and what choosing it does.</summary>
public sealed record Offer
{
    public required Action<PanelCell> FillCell { get; init; }

    /// <summary>Whether the list opens on it.</summary>
    public required bool IsChosen { get; init; }

    /// <summary>Writes it into the player's record. Only called for what he owns.</summary>
    public required Action Choose { get; init; }

    /// <summary>Shows it in the preview, owned or not.</summary>
    public required Action Show { get; init; }

    /// <summary>Null for what is never sold.</summary>
    public Sale? Sale { get; init; }

    /// <summary>The line below the preview.</summary>
    public string? Information { get; init; }

    /// <summary>For what the player has made.</summary>
    public Shareable? Shareable { get; init; }

    /// <summary>What stands beside the price.</summary>
    public IReadOnlyList<OfferButton> Buttons { get; init; } = [];
}

/// <summary>How an offer is bought.</summary>
/// <param name="Purchase">Gives it to the player, who has paid.</param>
/// <param name="IsPackage">Whether more of it can be bought when some is owned.</param>
public sealed record Sale(int Price, Func<bool> IsOwned, Action Purchase, bool IsPackage = false)
{
    public bool IsOpen => IsPackage || !IsOwned();
}

/// <param name="Key">One of the buttons of <see cref="PanelPreview"/>.</param>
public sealed record OfferButton(string Key, Action Click)
{
    public static OfferButton Edit(Action openEditor) => new(PanelPreview.BTN_EDIT, openEditor);

    /// <summary>A button that asks before it deletes.</summary>
    /// <param name="question">The key of the question.</param>
    public static OfferButton Delete(string question, Action delete) => new(PanelPreview.BTN_DELETE, () =>
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        PanelPopupYesNo.AskToDestroy(VELocalization.Get(question), delete);
    });

    /// <summary>The same for what can be shared.</summary>
    /// <param name="question">The key of the question.</param>
    /// <param name="type">What it is.</param>
    /// <param name="id">The id of its record, or the name of the skin.</param>
    /// <param name="delete">Deletes it.</param>
    public static OfferButton Delete(string question, WorkshopShareType type, string? id, Action delete) =>
        new(PanelPreview.BTN_DELETE, () => ShareGuard.AskToDelete(type, id, question, delete));
}

/// <param name="Header">The key of the title above the offers, if there is one.</param>
/// <param name="Add">What a last cell with a plus does, if there is one.</param>
public sealed record OfferGroup(IEnumerable<Offer> Offers, string? Header = null, Action? Add = null);
