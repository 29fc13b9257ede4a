/*
 * Builds the box models of the carts from painted boxes, in units of which 16 make a cell. A
 * cart's id leads through one table to the function that builds its body and to the paint of its
 * hubs. Callers take the body and the wheel apart, or the whole cart, which is the body with a
 * wheel added at each hub. The building calls work in sequence: a turn applies to the boxes added
 * just before it, so the order within a chain matters.
 */
using System.Numerics;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>
/// The models of the carts that players ride in. Carts stand on the middle of a cell's floor and roll along +z.
/// </summary>
internal static class CartModels
{
    private static readonly Vector3 _middle = new(8, 0, 8);

    private static readonly Paint _wicker = new(0xCF9F58, patch =>
    {
        for (var y = 0; y < patch.Height; y += 3)
        {
            // Every second row starts half a period later, as in a weave: y = 0 gives x = 0, y = 3
            // gives x = 3, and y = 6 gives x = 0 again.
            for (var x = y / 3 % 2 * 3; x < patch.Width; x += 6)
            {
                patch.Fill(x, y, 4, 1, 1);
                patch.Fill(x + 4, y, 1, 3, -2);
            }
            patch.Fill(0, y + 2, patch.Width, 1, -1);
        }
    });

    private static readonly Paint _gingham = new(0xF4F0E8, patch =>
    {
        for (var y = 0; y < patch.Height; y += 2)
        {
            // Rows start at x = 0 and x = 2 in turn, which makes a chequered pattern of squares
            // two pixels wide.
            for (var x = y % 4; x < patch.Width; x += 4)
                patch.Fill(x, y, 2, 2, 0xD2503F, 0);
        }
    });

    private static readonly Paint _slotted = new(0x5FB0E8, patch =>
    {
        // The bounds keep a border free: the lowest slot can start at Height - 4 and ends one row
        // above the edge. A patch of five rows or fewer gets no slots.
        for (var y = 2; y < patch.Height - 3; y += 5)
        {
            for (var x = 3; x < patch.Width - 3; x += 4)
                patch.Fill(x, y, 2, 3, 0x24507E, 0);
        }
    });

    private static readonly Paint _cardboard = Plain(0xC99A5E);

    /// <summary>The paint of a cardboard box, with two arrows that point up, and an address.</summary>
    private static readonly Paint _labelled = new(0xC99A5E, patch =>
    {
        foreach (var x in new[] { 5, 11 })
        {
            patch.Fill(x, 5, 1, 7, 0x3A2E24, 0);
            patch.Fill(x - 1, 6, 3, 1, 0x3A2E24, 0);
            patch.Fill(x - 2, 7, 5, 1, 0x3A2E24, 0);
        }
        // This line spans both arrowheads, which cover columns 3 to 7 and 9 to 13.
        patch.Fill(3, 13, 11, 1, 0x3A2E24, 0);
        // The label is placed from the right edge, so a patch needs at least 26 columns to keep it
        // clear of the arrows, which end at column 13.
        patch.Fill(patch.Width - 12, 5, 9, 8, 0xF4F0E8, 0);
        patch.Fill(patch.Width - 11, 6, 3, 2, 0xD2503F, 0);
        patch.Fill(patch.Width - 11, 9, 7, 1, 0x39424F, 0);
        patch.Fill(patch.Width - 11, 11, 5, 1, 0x39424F, 0);
    });

    private static readonly Paint _warning = new(0xF4CE46, patch =>
    {
        // The triangle's base is ten pixels wide. At a width of 12 it covers columns 1 to 10;
        // narrower patches stay plain.
        if (patch.Width < 12)
            return;
        // Integer division widens the triangle by two pixels on every second row: 2, 2, 4, 4, up
        // to 10. The mark inside it has to be filled afterwards, or the triangle would cover it.
        for (var y = 0; y < 10; y++)
            patch.Fill(patch.Width / 2 - y / 2 - 1, 3 + y, y / 2 * 2 + 2, 1, 0x22272F, 0);
        patch.Fill(patch.Width / 2 - 1, 6, 2, 4, 0);
        patch.Fill(patch.Width / 2 - 1, 11, 2, 1, 0);
    });

    /// <summary>
    /// The key is the cart's id. A cart that is missing here makes Find throw, for its body as well
    /// as for its hub.
    /// </summary>
    private static readonly Dictionary<string, (Func<BoxModel> Body, Paint Hub)> _all = new()
    {
        ["SI_Prop_Basket_HandleDown_01"] = (LaundryBasket, White),
        ["SI_Prop_Basket_HandleDown_02"] = (PicnicBasket, Brass),
        ["SI_Prop_CarboardBox_02"] = (CardboardBox, Red),
        ["SI_Prop_ShoppingTrolley_01"] = (Trolley, Steel),
        ["SI_Prop_MopBin_01"] = (MopBucket, Steel),
        ["SC_Christmas_Sleigh"] = (Sleigh, Brass),
    };

    /// <summary>Returns the model of a cart without its wheels, which the game turns.</summary>
    public static BoxModel Body(CartKind cart) => Find(cart).Body();

    /// <summary>
    /// The hub lies on the floor's middle, so the lower half of this wheel reaches below y = 0.
    /// </summary>
    public static BoxModel Wheel(CartKind cart) => Free().Wheel(cart, _middle);

    public static BoxModel Whole(CartKind cart) =>
        cart.Hubs.Aggregate(Body(cart), (model, hub) => model.Wheel(cart, _middle + hub));

    private static (Func<BoxModel> Body, Paint Hub) Find(CartKind cart) =>
        _all.TryGetValue(cart.Id, out var found) ? found : throw new InvalidDataException($"{cart.Id} has no model");

    /// <summary>
    /// Each shape needs its own new model, since the calls that follow add their boxes to it; a
    /// shared one would gather the boxes of several carts.
    /// </summary>
    private static BoxModel Free() => new() { Cells = null };

    /// <summary>Returns four walls around a rectangle, each a unit thick.</summary>
    private static BoxModel Walls(
        this BoxModel model, Paint paint, (float From, float To) x, (float From, float To) y, (float From, float To) z) => model
        .Box(paint, (x.From, x.From + 1), y, z)
        .Box(paint, (x.To - 1, x.To), y, z)
        .Box(paint, (x.From + 1, x.To - 1), y, (z.From, z.From + 1))
        .Box(paint, (x.From + 1, x.To - 1), y, (z.To - 1, z.To));

    private static BoxModel Wheel(this BoxModel model, CartKind cart, Vector3 hub)
    {
        // Two crossed boxes stand in for a round wheel: a size of 4 gives one box 4 high and 2.4
        // long, and one 2.4 high and 4 long. Their widths differ slightly so that their sides do
        // not coincide, and the hub stands out beyond both.
        var (radius, tread) = (cart.WheelSize / 2, cart.WheelSize * 0.3f);
        return model
            .Box(Black, Around(hub.X, 0.7f), Around(hub.Y, radius), Around(hub.Z, tread))
            .Box(Black, Around(hub.X, 0.6f), Around(hub.Y, tread), Around(hub.Z, radius))
            .Box(Find(cart).Hub, Around(hub.X, 0.9f), Around(hub.Y, 0.6f), Around(hub.Z, 0.6f));

        static (float, float) Around(float middle, float reach) => (middle - reach, middle + reach);
    }

    /// <summary>
    /// The parts rest on each other by their numbers: the floor ends at y = 2.2, where walls and
    /// cushions begin. The yellow cloth lies on the rim at 10.2 and hangs just outside it at z =
    /// 17.1, so it has to move along with the rim.
    /// </summary>
    private static BoxModel LaundryBasket() => Free()
        .Box(Blue, (1.9f, 14.1f), (1.2f, 2.2f), (0, 16))
        .Walls(_slotted, (1.5f, 14.5f), (2.2f, 9), (-0.5f, 16.5f))
        .Walls(White, (0.9f, 15.1f), (9, 10.2f), (-1.1f, 17.1f))
        .Cushion(Cloth(0xF2A0C0), (2.6f, 9), (2.2f, 5), (9, 15.4f))
        .Cushion(Cloth(0xF7FAFC), (7, 13.4f), (2.2f, 4), (1, 8))
        .Box(Cloth(0xF4CE46), (4, 9), (10.2f, 10.7f), (15.4f, 17.6f))
        .Box(Cloth(0xF4CE46), (4, 9), (4.5f, 10.2f), (17.1f, 17.6f))
        .Box(Red, (0.4f, 0.9f), (5.6f, 10.6f), (9, 10.8f))
        .Box(White, (0.4f, 0.9f), (5.6f, 7.2f), (10.8f, 12.6f));

    private static BoxModel PicnicBasket()
    {
        // The handle is built upright and then laid back, with its two posts and its bar turned
        // together. The bar's middle, 11.5 above the hinge, ends up near y = 12.3 and z = -2.7.
        var hinge = new Vector3(8, 8, 8);
        return Free()
            .Box(DarkOak, (1.9f, 14.1f), (1.2f, 2.2f), (0, 16))
            .Walls(_wicker, (1.5f, 14.5f), (2.2f, 9), (-0.5f, 16.5f))
            .Walls(_gingham, (1.1f, 14.9f), (7.4f, 9.6f), (-0.9f, 16.9f))
            .Box(_gingham, (2.5f, 13.5f), (2.2f, 2.8f), (0.5f, 15.5f))
            .Box(DarkOak, (0.1f, 1.1f), (8, 19), (7.2f, 8.8f))
            .Box(DarkOak, (14.9f, 15.9f), (8, 19), (7.2f, 8.8f))
            .Box(DarkOak, (0, 16), (19, 20), (7, 9)).Turn(Vector3.UnitX, -68, hinge, boxes: 3)
            .Box(Wood(0xE0B060), (2.8f, 5), (3, 14), (13, 15)).Turn(Vector3.UnitZ, 8, new Vector3(4, 3, 14))
            .Box(Plain(0x2F8A4A), (10.8f, 13.2f), (2.8f, 10.5f), (12.8f, 15.2f))
            .Box(Plain(0x2F8A4A), (11.5f, 12.5f), (10.5f, 13), (13.5f, 14.5f))
            .Box(Red, (11.4f, 12.6f), (13, 13.8f), (13.4f, 14.6f));
    }

    private static BoxModel CardboardBox()
    {
        var box = Free()
            .Box(_cardboard, (1.9f, 14.1f), (1.2f, 2.4f), (1.9f, 14.1f));
        // Each side is built at the front and then turned into place. The flaps must be tilted
        // before that, while their fold still runs along x. Over 4.7 units, 20 degrees lift the
        // outer edge by about 1.6 and 42 degrees by about 3.1.
        for (var side = 0; side < 4; side++)
        {
            // The wall stops at x = 14 but starts at 1.1, so each of the four fills one corner and
            // none overlap once turned.
            box.Box(_cardboard, (1.1f, 14), (2.4f, 11), (14, 14.9f)).On(BoxFace.Front, _labelled)
                .Turn(Vector3.UnitY, side * 90, _middle)
                .Box(_cardboard, (1.4f, 14.6f), (10.5f, 11), (14.6f, 19.5f))
                .Box(Plain(0xE8D8A8), (7, 9), (11, 11.1f), (14.8f, 19.3f))
                .Turn(Vector3.UnitX, side % 2 == 0 ? -20 : -42, new Vector3(8, 11, 14.8f), boxes: 2)
                .Turn(Vector3.UnitY, side * 90, _middle, boxes: 2);
        }
        // The loop drops what its chains return, so it relies on these calls changing this same
        // model.
        return box;
    }

    /// <summary>
    /// Repeat shifts copies of a part by the given step: the posts at x = 2.15 to 2.85 return at
    /// 13.15 to 13.85, mirrored about 8. Each post leans back by 12 degrees, which brings its top
    /// to about y = 17.7 and z = -2.1, inside the red handle. Another angle or length means moving
    /// the handle too.
    /// </summary>
    private static BoxModel Trolley() => Free()
        .Walls(Steel, (1.9f, 14.1f), (2, 3), (0.5f, 15.5f))
        .Repeat(2, new Vector3(11, 0, 0), cart => cart
            .Box(Steel, (2.15f, 2.85f), (3, 18), (0.6f, 1.4f)).Turn(Vector3.UnitX, -12, new Vector3(2, 3, 1))
            .Box(Steel, (2.1f, 2.9f), (3, 6.2f), (12, 12.8f)))
        .Box(Red, (1, 15), (17, 18.6f), (-3.1f, -1.5f))
        .Box(Iron, (1.6f, 14.4f), (6.2f, 6.8f), (0.1f, 16.9f))
        .Repeat(2, new Vector3(12.5f, 0, 0), side => side
            .Repeat(7, new Vector3(0, 0, 2.2f), bar => bar.Box(Steel, (1.5f, 2), (6.8f, 14), (1.6f, 2.1f))))
        .Repeat(2, new Vector3(0, 0, 16.3f), end => end
            .Repeat(6, new Vector3(2.1f, 0, 0), bar => bar.Box(Steel, (2.5f, 3), (6.8f, 14), (0.1f, 0.6f))))
        .Walls(Steel, (1.3f, 14.7f), (10, 10.5f), (-0.2f, 17.2f))
        .Walls(Red, (1.2f, 14.8f), (14, 15), (-0.3f, 17.3f))
        .Box(Plain(0x4FB94A), (5, 11), (10.7f, 13.6f), (17, 17.5f));

    /// <summary>
    /// The mop heads start at y = 6, the surface of the water. The lever and its grip turn as a
    /// pair, so no box may come between them and their turn. The four strands run from x = 3.9 to
    /// 8.1, centred on the pole at 6.
    /// </summary>
    private static BoxModel MopBucket() => Free()
        .Box(Dark, (1.9f, 14.1f), (2, 3.2f), (0.5f, 15.5f))
        .Walls(_warning, (1.5f, 14.5f), (3.2f, 11), (0, 16))
        .Walls(Orange, (0.9f, 15.1f), (11, 12.2f), (-0.6f, 16.6f))
        .Box(Plain(0x6FC0F0), (2.5f, 13.5f), (3.2f, 6), (1, 15))
        .Cushion(White, (2.7f, 6), (6, 8), (11, 14.6f))
        .Cushion(White, (10, 13.2f), (6, 7.4f), (9, 13))
        .Box(DarkSteel, (4, 12), (9, 14.5f), (-3.6f, -0.7f))
        .Box(Steel, (12, 12.8f), (12, 19), (-2.6f, -1.8f))
        .Box(Red, (11.8f, 13), (19, 22), (-2.8f, -1.6f)).Turn(Vector3.UnitX, -20, new Vector3(12, 12, -2), boxes: 2)
        .Box(Birch, (5.6f, 6.4f), (14.5f, 25), (-2.6f, -1.8f))
        .Box(Blue, (4.2f, 7.8f), (25, 26.2f), (-3.2f, -1.2f))
        .Repeat(4, new Vector3(1.1f, 0, 0), mop => mop.Box(White, (3.9f, 4.8f), (26.2f, 30), (-3, -1.4f)));

    /// <summary>
    /// The runners stand on y = 0. Their front pieces, 5 long, rise by 45 degrees and end near y =
    /// 3.5 and z = 21.5, where the upright piece takes over. A change of length or angle would open
    /// a gap there.
    /// </summary>
    private static BoxModel Sleigh() => Free()
        .Repeat(2, new Vector3(12, 0, 0), side => side
            .Box(Brass, (1.4f, 2.6f), (0, 1), (-4, 18))
            .Box(Brass, (1.5f, 2.5f), (0, 1), (18, 23)).Turn(Vector3.UnitX, -45, new Vector3(2, 0, 18))
            .Box(Brass, (1.4f, 2.6f), (3.4f, 7), (20.7f, 21.7f))
            .Box(Brass, (1.4f, 2.6f), (6, 7), (18.8f, 20.7f))
            .Box(Brass, (1.6f, 2.4f), (1, 3.6f), (1, 2))
            .Box(Brass, (1.6f, 2.4f), (1, 3.6f), (13, 14))
            .Box(Red, (1.5f, 2.5f), (4.6f, 13), (-1, 3))
            .Box(Red, (1.5f, 2.5f), (4.6f, 8.5f), (3, 13))
            .Box(Red, (1.5f, 2.5f), (4.6f, 10.5f), (13, 16.5f))
            .Box(Brass, (1.2f, 2.8f), (13, 13.9f), (-1, 3.4f))
            .Box(Brass, (1.2f, 2.8f), (8.5f, 9.3f), (3, 13))
            .Box(Brass, (1.2f, 2.8f), (10.5f, 11.3f), (12.6f, 16.5f))
            .Box(Lamp(0xFFD86A), (1.1f, 2.9f), (11.3f, 13.6f), (14.4f, 16.2f)))
        .Box(DarkOak, (1.3f, 14.7f), (3.6f, 4.6f), (-2, 17.5f))
        .Box(Red, (1.5f, 14.5f), (4.6f, 15), (-2, -1))
        .Box(Cloth(0xF7FAFC), (1, 15), (15, 16.6f), (-2.6f, -0.4f))
        .Box(Cloth(0x2F8A4A), (2.5f, 13.5f), (4.6f, 14), (-1, 0.4f))
        .Cushion(Cloth(0x2F8A4A), (2.5f, 13.5f), (4.6f, 6), (0.4f, 9))
        .Box(Red, (1.5f, 14.5f), (4.6f, 11.5f), (16.5f, 17.5f))
        .Box(Cloth(0xF7FAFC), (1, 15), (11.5f, 12.8f), (16.3f, 18.1f))
        .Box(Green, (6, 10), (6.4f, 10.4f), (17.5f, 18.1f))
        .Box(Brass, (7.2f, 8.8f), (7.4f, 9.2f), (18.1f, 18.9f))
        .Box(Blue, (4, 12), (5, 11), (-6, -2))
        .Box(Yellow, (7.2f, 8.8f), (4.8f, 11.4f), (-6.2f, -2));
}
