/*
 * Writes a model pack with the body of each cart, without wheels, plus a separate wheel model for
 * carts whose WheelSize is above zero. The icons and the sheet come from a second pack of whole
 * carts, which is shown but not written.
 */
namespace Quorvanel.Content;

/// <summary>Generates the models and icons of the carts, and a sheet of them.</summary>
internal static class CartGenerator
{
    public static void Make(AssetFolder assets)
    {
        var parts = CartKind.All.ToDictionary(cart => cart.Id, CartModels.Body);
        // The indexer replaces an entry, so carts that share a WheelModel leave one wheel, that of
        // the last such cart.
        foreach (var cart in CartKind.All.Where(cart => cart.WheelSize > 0))
            parts[cart.WheelModel] = CartModels.Wheel(cart);
        new ModelPack(CartKind.ModelPack, parts).Write(assets);

        var portraits = new ModelPack(CartKind.ModelPack, CartKind.All.ToDictionary(cart => cart.Id, CartModels.Whole)).Show();
        IconAtlas.Write(assets, "carts", [.. portraits.Select(portrait => (portrait.Name, Icon(portrait)))]);
        assets.Write("../sheets/carts.png", SpriteSheet.Draw(portraits, Tones.Rim));
    }

    private static Pixels Icon(SpriteArt portrait) => Pixels.Draw(portrait.Width, portrait.Height, portrait.Draw);
}
