using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Builds the first-person model of a gun: the parts of its drawing, two hands, and the animations of its family.
/// </summary>
internal static class FpvGenerator
{
    private const string Body = "Body";

    /// <summary>
    /// The width of movable parts relative to the body. They are slightly slimmer, so that no two faces flicker.
    /// </summary>
    private const float SlimmerParts = 0.97f;

    /// <summary>The size of the point of light in a sight, relative to a pixel.</summary>
    private const float DotSize = 0.3f;

    /// <summary>The degrees by which the grips of guns and of melee weapons lean forward.</summary>
    private const float GripLean = 14, BladeLean = 36;

    /// <summary>
    /// The rotation of a melee weapon. Its drawing points forward, but the player holds it up with its edge in front.
    /// </summary>
    private static readonly Quaternion _raised =
        Quaternion.CreateFromYawPitchRoll(0, float.DegreesToRadians(BladeLean - 90), float.DegreesToRadians(-8));

    private static readonly Vector3 _rightElbow = new(36, -28, -2), _leftElbow = new(-16, -36, 4);

    /// <summary>The position of the wrist relative to the hand, behind it or below it.</summary>
    private static readonly Vector3 _wristBehind = new(1, -1.4f, -5), _wristBelow = new(0, -2.2f, -2.6f);

    private static readonly Vector3 _belowGrenade = new(0, -4.6f, 0);

    /// <param name="sketch">The drawing of the loaded gun.</param>
    /// <param name="muzzle">The position of the muzzle in metres.</param>
    public static (GunFpvModel Model, Pixels Texture) Make(GunSketch sketch, Vector3 muzzle)
    {
        var (metal, texture) = MakeParts(sketch);
        GunFpvPart[] parts = [new() { name = GunFpvPart.Whole }, .. metal, .. HandsOf(sketch)];
        var names = parts.Select(part => part.name).ToHashSet();
        var stance = GunStance.Of(sketch.Gun.Family);
        var model = new GunFpvModel
        {
            parts = parts,
            motions = [.. GunMotions.Of(sketch).Select(script => script.Write(names))],
            atHip = stance.AtHip * GunGenerator.PixelSize,
            atEye = new Vector3(0, -sketch.Sight.Y, stance.EyeDistance) * GunGenerator.PixelSize,
            zoomFov = stance.ZoomFov,
            muzzle = Vector3.Transform(muzzle, TurnOf(sketch)),
            ejector = GunGenerator.Ejector,
            projectileLeaves = GunStance.GrenadeLeaves,
            projectileReturns = sketch.Gun.Kind == GunKind.Grenade ? GunStance.GrenadeReturns : GunStance.RocketReturns,
        };
        return (model, texture);
    }

    private static Quaternion TurnOf(GunSketch sketch) => sketch.Gun.Kind == GunKind.Melee ? _raised : Quaternion.Identity;

    /// <summary>Builds all parts. They share one texture, which contains their images one below the other.</summary>
    private static (List<GunFpvPart> Parts, Pixels Texture) MakeParts(GunSketch sketch)
    {
        // The diagonal edges of melee weapons, which are held up close to the eyes, look better in a few large steps.
        var grid = sketch.Gun.Kind == GunKind.Melee ? PixelGrid.Gun : PixelGrid.FineGun;
        var names = sketch.Drawing.Parts.ToList();
        var texture = new Pixels(grid.Width, grid.Height * names.Count);
        var parts = new List<GunFpvPart>();
        foreach (var (index, name) in names.Index())
        {
            var drawing = sketch.Drawing.Only(name);
            if (name.Length == 0 && sketch.Butt is { } butt)
                drawing.Cut($"-60,-60 -60,60 {butt - 0.6f},60 {butt - 0.6f},-60").Trim(Swatches.Black, $"{butt},-60 {butt},60");
            var relief = new Relief(drawing, grid);
            var image = relief.Paint();
            image.SpreadColors();
            texture.Put(image, 0, index * grid.Height);

            var model = GunGenerator.Build(relief, sketch.Gun);
            model.uvs = Array.ConvertAll(model.uvs, uv => uv with { Y = (uv.Y + names.Count - 1 - index) / names.Count });
            parts.Add(Place(sketch, name, model));
        }
        return (parts, texture);
    }

    /// <summary>Moves the origin of a part to the point about which it turns.</summary>
    private static GunFpvPart Place(GunSketch sketch, string name, Model3D model)
    {
        var (point, aside) = sketch.Drawing.PivotOf(name);
        var pivot = GunSketch.OnSide(point) * GunGenerator.PixelSize;
        var size = name switch
        {
            "" => Vector3.One,
            GunParts.Dot => new Vector3(DotSize),
            _ when sketch.Gun.Kind == GunKind.Grenade => new Vector3(ShotGenerator.GrenadeSize),
            _ => new Vector3(SlimmerParts, 1, 1),
        };
        var turn = TurnOf(sketch);
        model.vertices = Array.ConvertAll(model.vertices, vertex => Vector3.Transform((vertex - pivot) * size, turn));
        model.normals = Array.ConvertAll(model.normals, normal => Vector3.Transform(normal, turn));
        return new GunFpvPart
        {
            name = name.Length > 0 ? name : Body,
            // Without a grenade there is no pin either.
            parent = name == GunParts.Pin ? GunFpvPart.Projectile : GunFpvPart.Whole,
            position = pivot + new Vector3(aside * GunGenerator.PixelSize, 0, 0),
            model = model,
        };
    }

    private static IEnumerable<GunFpvPart> HandsOf(GunSketch sketch)
    {
        var (kind, lean) = (sketch.Gun.Kind, sketch.Gun.Kind == GunKind.Melee ? BladeLean : GripLean);
        var (place, model, wrist) = kind == GunKind.Grenade
            ? (_belowGrenade, HandModel.FromBelow(isLeft: false), _wristBelow)
            : (sketch.Fist, HandModel.AroundGrip(lean, hasTrigger: kind == GunKind.Firearm), _wristBehind);
        var right = Arm(GunFpvPart.RightHand, place, model, wrist);
        return kind == GunKind.Melee
            ? right
            : [.. right, .. Arm(GunFpvPart.LeftHand, sketch.Hold, HandModel.FromBelow(isLeft: true), _wristBelow)];
    }

    /// <summary>Builds a hand and its forearm. All positions are in pixels.</summary>
    private static GunFpvPart[] Arm(string hand, Vector3 place, Model3D model, Vector3 wrist) =>
    [
        new() { name = hand, parent = GunFpvPart.Whole, position = place * GunGenerator.PixelSize, model = model },
        new()
        {
            name = GunFpvPart.ForearmOf(hand),
            parent = hand,
            position = wrist * GunGenerator.PixelSize,
            model = HandModel.Forearm(),
            elbow = (hand == GunFpvPart.RightHand ? _rightElbow : _leftElbow) * GunGenerator.PixelSize,
        },
    ];
}
