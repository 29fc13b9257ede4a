using System.Numerics;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>
/// The transport plane of the battle royale, in whose cabin players stand until they jump from its open ramp.
/// </summary>
internal static class PlaneModels
{
    /// <summary>The length of a block of the game in units of the plane's model.</summary>
    private const float Unit = BoxModel.UnitsPerBlock / PlaneShape.Scale;

    /// <summary>
    /// The half width of the glass in the middle of the cabin's floor, and that of the floor including the walkways beside the
    /// glass.
    /// </summary>
    private const float GlassEnd = 1.5f, WalkEnd = 2.6f;

    /// <summary>The beams between the panes in the floor of the cabin.</summary>
    private static readonly (float From, float To)[] _beams = [(-7, -6.7f), (-4.2f, -3.9f), (-1.7f, -1.4f), (0.8f, 1)];

    private static readonly Paint
        _hull = Panels(0xF2F4F0),
        _stripe = Panels(0xF08A2C),
        _belly = Panels(0x5F86A8),
        _lining = Panels(0xD3DAD6),
        _padding = Cloth(0x3E7F9E),
        _net = new(0xB8453A, patch =>
        {
            for (var y = 1; y < patch.Height; y += 4)
                patch.Fill(0, y, patch.Width, 1, -2);
            for (var x = 1; x < patch.Width; x += 4)
                patch.Fill(x, 0, 1, patch.Height, -2);
        }),
        _deck = Panels(0x6B7680),
        _walk = new(0x474E55, patch =>
        {
            // Arrows that show the way out.
            var middle = patch.Width / 2;
            for (var x = -4; x < 4; x++)
            {
                for (var y = Math.Abs(2 * x + 1) / 2; y < patch.Height; y += 16)
                    patch.Fill(middle + x, y, 1, 3, 0xF4CE46, 0);
            }
        }),
        _edge = new(0xF4CE46, patch =>
        {
            for (var y = 0; y < patch.Height; y++)
            {
                for (var x = 0; x < patch.Width; x++)
                {
                    if ((x + y) % 8 < 4)
                        patch.Fill(x, y, 1, 1, 0x22272F, 0);
                }
            }
        }),
        _door = new(0xE58A33, patch =>
        {
            patch.Fill(3, 3, patch.Width - 6, 5, 0x9FE0F5, 0);
            patch.Fill(4, 3, 2, 5, 0xE4F8FF, 0);
            patch.Fill(patch.Width - 3, patch.Height / 2 + 1, 1, 2, 0x39424F, 0);
            patch.Edge();
        }),
        _dials = new(0x2A3440, patch =>
        {
            int[] colors = [0x57D64F, 0x57C8F2, 0xF4CE46, 0xE8503C];
            for (var y = 1; y < patch.Height - 1; y += 3)
            {
                for (var x = 1; x < patch.Width - 1; x += 3)
                    patch.Fill(x, y, 2, 2, colors[(x + 2 * y) / 3 % colors.Length], 0);
            }
        }),
        _chart = new(0xEBD59A, patch =>
        {
            // The city as players see it from the plane, and a cross at the best place to land.
            patch.Fill(patch.Width / 3, 0, 1, patch.Height, 0x6B7680, 0);
            patch.Fill(patch.Width / 3, patch.Height / 2, patch.Width, 1, 0x6B7680, 0);
            patch.Fill(1, 1, 2, 2, 0x3C9BD0, 0);
            patch.Fill(patch.Width / 2 + 1, 2, 3, 2, 0x5CB050, 0);
            patch.Fill(patch.Width - 4, patch.Height - 3, 1, 1, 0xD2503F, 0);
            patch.Fill(patch.Width - 2, patch.Height - 3, 1, 1, 0xD2503F, 0);
            patch.Fill(patch.Width - 3, patch.Height - 2, 1, 1, 0xD2503F, 0);
            patch.Fill(patch.Width - 3, patch.Height - 4, 1, 1, 0xD2503F, 0);
        });

    /// <summary>The paints of the parachutes that hang between the windows.</summary>
    private static readonly Paint[] _packs = [Cloth(0x3C7BD0), Cloth(0xF4CE46), Cloth(0x4FB94A), Cloth(0xF08A2C)];

    public static readonly Dictionary<string, BoxModel> All = new()
    {
        [PlaneShape.Body] = Plane(),
        [PlaneShape.Propeller] = Propeller(),
        [PlaneShape.Lights] = Lights(),
        [PlaneShape.Glass] = Glass(),
    };

    /// <summary>Sheets of metal with a seam between them.</summary>
    private static Paint Panels(int color) => new(color, patch =>
    {
        for (var x = 15; x < patch.Width - 4; x += 16)
            patch.Fill(x, 0, 1, patch.Height, -1);
        for (var y = 15; y < patch.Height - 4; y += 16)
            patch.Fill(0, y, patch.Width, 1, -1);
        patch.Edge();
    });

    private static BoxModel Plane()
    {
        var plane = new BoxModel { Cells = null };
        Cabin(plane);
        Rear(plane);
        Nose(plane);
        Wings(plane);
        return plane;
    }

    private static void Cabin(BoxModel plane)
    {
        // The floor is of metal below the crates, and mostly of glass behind them, so that players see the city.
        plane.Add(_deck, (-3, 3), (-0.4f, 0), (1, 7));
        plane.AddOnBothSides(_walk, (GlassEnd, WalkEnd), (-0.4f, 0), (-7, 1));
        plane.AddOnBothSides(_deck, (WalkEnd, 3), (-0.4f, 0), (-7, 1));
        foreach (var (from, to) in _beams)
            plane.Add(_deck, (-GlassEnd, GlassEnd), (-0.4f, 0), (from, to));
        plane.Add(_belly, (-2.7f, 2.7f), (-1.1f, -0.4f), (1, 9)).Add(_belly, (-1.9f, 1.9f), (-1.6f, -1.1f), (2, 8));
        plane.AddOnBothSides(_hull, (3, 3.4f), (-0.5f, 0.7f), (-7, 7), _lining);
        plane.AddOnBothSides(_stripe, (3, 3.4f), (0.7f, 1.5f), (-7, 7), _lining);
        plane.AddOnBothSides(_hull, (3, 3.4f), (2.4f, 3.2f), (-7, 7), _lining);
        // The windows between the pillars have no glass.
        for (var z = -7; z < 7; z += 2)
            plane.AddOnBothSides(_hull, (3, 3.4f), (1.5f, 2.4f), (z, z + 0.9f), _lining);
        plane.AddOnBothSides(_hull, (2.5f, 3.2f), (3.2f, 3.7f), (-7, 7), _lining);
        plane.AddOnBothSides(_hull, (1.7f, 2.6f), (3.7f, 4.1f), (-7, 7), _lining);
        plane.Add(_hull, (-1.7f, 1.7f), (3.9f, 4.3f), (-7, 7)).On(BoxFace.Bottom, _lining);

        // Parachutes hang between the windows, and straps from a rail above the benches.
        for (var z = -7; z < 7; z += 2)
        {
            plane.AddOnBothSides(_packs[(z + 7) / 2 % _packs.Length], (2.65f, 3), (1.55f, 2.3f), (z + 0.1f, z + 0.8f));
            plane.AddOnBothSides(Dark, (2.62f, 2.98f), (1.8f, 1.92f), (z + 0.08f, z + 0.82f));
        }
        plane.AddOnBothSides(Yellow, (2.15f, 2.25f), (3.15f, 3.25f), (-6.9f, 6.7f));
        for (var z = -6.2f; z < 5; z += 1.4f)
        {
            plane.AddOnBothSides(Dark, (2.17f, 2.23f), (2.8f, 3.15f), (z, z + 0.12f));
            plane.AddOnBothSides(Red, (2.12f, 2.28f), (2.68f, 2.8f), (z - 0.12f, z + 0.24f));
        }

        // Benches with a net as their back.
        plane.AddOnBothSides(_net, (2.3f, 3), (0.65f, 0.8f), (-6.4f, 4.6f)).AddOnBothSides(_net, (2.9f, 3), (0.8f, 1.45f), (-6.4f, 4.6f));
        for (var z = -6; z < 5; z += 2)
            plane.AddOnBothSides(DarkSteel, (2.4f, 2.55f), (0, 0.65f), (z, z + 0.15f));

        // The wall to the cockpit, with a map of the city, and strapped crates in front of it.
        plane.Add(_lining, (-3, 3), (0, 3.65f), (6.8f, 7)).Add(_padding, (-2.95f, 2.95f), (0, 1.15f), (6.75f, 6.8f));
        plane.Add(DarkSteel, (-0.85f, 0.85f), (0, 2.45f), (6.7f, 6.8f)).Add(_door, (-0.7f, 0.7f), (0, 2.3f), (6.64f, 6.7f));
        plane.Add(Oak, (-2.8f, -1.05f), (1.25f, 2.7f), (6.7f, 6.8f)).Add(_chart, (-2.7f, -1.15f), (1.35f, 2.6f), (6.64f, 6.7f));
        plane.Add(DarkSteel, (1.05f, 2.8f), (1.25f, 2.7f), (6.7f, 6.8f));
        plane.AddOnBothSides(Oak, (1.3f, 2.9f), (0, 1.1f), (5.2f, 6.5f)).AddOnBothSides(Red, (1.28f, 2.92f), (0, 1.12f), (5.7f, 5.9f));
    }

    private static void Rear(BoxModel plane)
    {
        plane.AddOnBothSides(_walk, (GlassEnd, WalkEnd), (-0.3f, -0.02f), (-12, -7));
        plane.Add(_edge, (-2.6f, 2.6f), (-0.3f, -0.02f), (-12.4f, -12));
        plane.AddOnBothSides(_edge, (2.6f, 2.8f), (-0.3f, 0.2f), (-12.4f, -7));
        plane.AddOnBothSides(Steel, (2.85f, 3), (0, 3.9f), (-7.6f, -7.45f)).Turn(Vector3.UnitX, -38, At(0, 0.1f, -10), boxes: 2);
        // The tail rises, so that the way out is open.
        plane.AddOnBothSides(_hull, (2.9f, 3.3f), (1.7f, 3.3f), (-8.4f, -7), _lining);
        plane.AddOnBothSides(_hull, (2.8f, 3.2f), (2.5f, 3.4f), (-9.8f, -8.4f), _lining);
        plane.Add(_hull, (-2.7f, 2.7f), (3.4f, 4.25f), (-10, -7)).On(BoxFace.Bottom, _lining);
        plane.Add(_hull, (-1.9f, 1.9f), (3.7f, 4.35f), (-13, -10)).Add(_stripe, (-1.1f, 1.1f), (3.9f, 4.45f), (-16.5f, -13));
        plane.Add(_hull, (-0.25f, 0.25f), (4.3f, 7.4f), (-16, -12.4f)).Add(_stripe, (-0.3f, 0.3f), (7.4f, 9), (-16.6f, -13.8f));
        plane.Add(_belly, (-0.2f, 0.2f), (4.45f, 7.2f), (-16.8f, -16));
        plane.AddOnBothSides(_hull, (0.25f, 5), (4.7f, 5), (-16, -13.2f)).AddOnBothSides(_stripe, (5, 6.4f), (4.68f, 5.02f), (-16.2f, -13.8f));
    }

    private static void Nose(BoxModel plane)
    {
        plane.Add(_hull, (-3.3f, 3.3f), (-0.4f, 3.9f), (7, 9)).Add(_stripe, (-3.35f, 3.35f), (0.7f, 1.5f), (7.05f, 9.1f));
        plane.Add(_hull, (-2.6f, 2.6f), (-0.9f, 2.3f), (9, 11)).Add(Plain(0x2B4C7E), (-2.5f, 2.5f), (2.3f, 3.6f), (9, 9.9f));
        plane.AddOnBothSides(_hull, (0.75f, 0.95f), (2.3f, 3.65f), (9, 10)).Add(_hull, (-2.6f, 2.6f), (3.6f, 3.8f), (9, 10.1f));
        plane.Add(_stripe, (-1.8f, 1.8f), (-0.6f, 1.7f), (11, 12.2f)).Add(Dark, (-0.9f, 0.9f), (-0.2f, 1.1f), (12.2f, 12.8f));
        plane.AddOnBothSides(_belly, (3.4f, 4.3f), (-1.5f, 0), (-2.6f, 2.6f));
        foreach (var z in new[] { -1.7f, 0.4f })
            plane.AddOnBothSides(Black, (3.5f, 4.2f), (-2.1f, -0.9f), (z, z + 1.3f));
    }

    private static void Wings(BoxModel plane)
    {
        plane.Add(_hull, (-14, 14), (4.35f, 4.8f), (-1, 2.8f)).AddOnBothSides(_stripe, (14, 16.4f), (4.33f, 4.82f), (-0.8f, 2.4f));
        plane.Add(_belly, (-13, 13), (4.4f, 4.7f), (-1.7f, -1));
        foreach (var propeller in PlaneShape.Propellers)
        {
            var (x, y, z) = (propeller.X, propeller.Y, propeller.Z);
            plane.Add(_stripe, (x - 0.8f, x + 0.8f), (y - 0.75f, y + 0.75f), (z - 1.6f, z - 0.1f));
            plane.Add(_hull, (x - 0.7f, x + 0.7f), (y - 0.65f, y + 0.65f), (z - 5.2f, z - 1.6f));
        }
    }

    /// <summary>Returns the panes of glass in the floor, between the beams.</summary>
    private static BoxModel Glass()
    {
        var glass = new BoxModel { Cells = null };
        var pane = Paints.Glass(0xBFE8F5, 0.16f);
        glass.Add(pane, (-GlassEnd, GlassEnd), (-0.12f, -0.06f), (-12, -7));
        for (var i = 1; i < _beams.Length; i++)
            glass.Add(pane, (-GlassEnd, GlassEnd), (-0.12f, -0.06f), (_beams[i - 1].To, _beams[i].From));
        return glass;
    }

    /// <summary>Returns the parts of the cabin that glow.</summary>
    private static BoxModel Lights()
    {
        var lights = new BoxModel { Cells = null };
        for (var z = -6; z < 6; z += 3)
            lights.Add(Plain(0xFFF3C4), (-0.3f, 0.3f), (3.8f, 3.9f), (z, z + 1.4f));
        lights.AddOnBothSides(Plain(0x57D64F), (2.7f, 3), (2.7f, 3), (-6.8f, -6.5f));
        lights.Add(_dials, (1.15f, 2.7f), (1.35f, 2.6f), (6.64f, 6.7f));
        return lights.Add(Plain(0xE8503C), (-0.2f, 0.2f), (2.6f, 2.9f), (6.65f, 6.8f));
    }

    /// <summary>Returns a propeller: four blades with yellow tips, around the z axis.</summary>
    private static BoxModel Propeller()
    {
        var propeller = new BoxModel { Cells = null }.Add(Dark, (-0.35f, 0.35f), (-0.35f, 0.35f), (-0.1f, 0.6f));
        for (var blade = 0; blade < 4; blade++)
        {
            propeller.Add(Black, (-0.2f, 0.2f), (0.3f, 1.9f), (0.15f, 0.3f)).Turn(Vector3.UnitZ, blade * 90, At(0, 0, 0));
            propeller.Add(Yellow, (-0.2f, 0.2f), (1.9f, 2.3f), (0.15f, 0.3f)).Turn(Vector3.UnitZ, blade * 90, At(0, 0, 0));
        }
        return propeller;
    }

    private static Vector3 At(float x, float y, float z) => new(8 + x * Unit, y * Unit, 8 + z * Unit);

    /// <summary>Adds a box whose lengths are in blocks of the game.</summary>
    private static BoxModel Add(
        this BoxModel model, Paint paint, (float From, float To) x, (float From, float To) y, (float From, float To) z)
    {
        var (min, max) = (At(x.From, y.From, z.From), At(x.To, y.To, z.To));
        return model.Box(paint, (min.X, max.X), (min.Y, max.Y), (min.Z, max.Z));
    }

    /// <summary>Adds a box on the right and its mirror image on the left.</summary>
    /// <param name="inner">The paint of the sides that face the middle of the plane.</param>
    private static BoxModel AddOnBothSides(
        this BoxModel model, Paint paint, (float From, float To) x, (float From, float To) y, (float From, float To) z,
        Paint? inner = null)
    {
        model.Add(paint, x, y, z).On(BoxFace.Left, inner ?? paint);
        return model.Add(paint, (-x.To, -x.From), y, z).On(BoxFace.Right, inner ?? paint);
    }
}
