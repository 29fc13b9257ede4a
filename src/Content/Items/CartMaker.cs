/*
 * Collects one model per cart, writes them as a pack, and draws both the icons and the sheet from
 * the portraits that the pack returns.
 */
namespace Quorvanel.Content;

/// <summary>Writes the models and icons of the carts, and a sheet of them.</summary>
internal static class CartMaker
{
    public static void Make(AssetFolder assets)
    {
        // A cart without a model stops the run here, before anything is written.
        var models = CartKind.All.ToDictionary(
            cart => cart.Id,
            cart => CartModels.All.GetValueOrDefault(cart.Id) ?? throw new InvalidDataException($"{cart.Id} has no model"));
        // The list is read twice below, so it is filled once here.
        var portraits = new ModelPack(CartKind.ModelPack, models).Make(assets).ToList();
        IconAtlas.Write(assets, "carts", [.. portraits.Select(portrait => (portrait.Name, Icon(portrait)))]);
        assets.Write("../sheets/carts.png", SpriteSheet.Draw(portraits, Tones.Rim));
    }

    private static Pixels Icon(SpriteArt portrait) => Pixels.Draw(portrait.Width, portrait.Height, portrait.Draw);
}
