/*
 * Paints one texture per suit, builds the meshes of its pieces from that texture and the ornaments
 * of its design, and writes both as assets. Make pairs each entry of ArmorSuit.All with the design
 * of the same material and turns the pair into a Suit. Each Suit keeps its texture and five lists
 * of faces, from which Write, DrawIcons and DrawWhole all work, so meshes, icons and sheet agree.
 * ToMesh turns faces into vertices and triangles only for the mesh files, as the pictures are
 * drawn from the faces themselves.
 */
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Generates the texture, meshes and icons of every suit of armour, and a sheet that shows each whole suit.</summary>
internal static class ArmorGenerator
{
    private const int IconSize = 112;

    private static readonly Vector3 _viewer = new(-0.5f, 0.3f, 1);

    /// <summary>The outlines that the wardrobe shows in the slots of pieces that the player does not wear.</summary>
    private static readonly (string Name, string Path)[] _emptySlots =
    [
        ("helmet", "M10 54V30Q10 9 32 9T54 30V54H42V33H22V54Z"),
        ("chestplate", "M5 14L21 8L26 17H38L43 8L59 14V30L48 32V56H16V32L5 30Z"),
        ("legs", "M15 8H49L52 57H37L32 26L27 57H12Z"),
        ("boots", "M13 16H28V50H3V41L13 36ZM51 16H36V50H61V41L51 36Z"),
    ];

    public static void Make(AssetFolder assets)
    {
        // Materials must be unique among the designs, because a repeated key throws here. A suit
        // without a design throws in the next statement.
        var designs = ArmorDesigns.All.ToDictionary(design => design.Material);
        var suits = ArmorSuit.All.SelectParallel(suit => new Suit(
            suit, designs.GetValueOrDefault(suit.Material) ?? throw new InvalidDataException($"{suit.Material} is not drawn")));
        foreach (var suit in suits)
            suit.Write(assets);
        IconAtlas.Write(assets, "armors", [.. suits.SelectParallel(suit => suit.DrawIcons()).SelectMany(icons => icons)]);
        assets.Write("../sheets/armor.png", SpriteSheet.Draw(suits.SelectParallel(suit => suit.DrawWhole()), Tones.Rim));
        foreach (var (name, path) in _emptySlots)
        {
            var outline = Sketch.Icon(name, icon => icon.Shape(path, Tones.White));
            assets.Write($"armors/emptys/empty_{name}.png", outline.ToPixels().ToPng());
        }
    }

    private static MeshData ToMesh(List<TexturedFace> faces)
    {
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        // Both triangles share the diagonal from corner 0 to corner 2. Each face has four vertices
        // of its own, so the second face (quad 1) gets the indices 4, 5, 6, 4, 6, 7.
        int[] triangles = [0, 1, 2, 0, 2, 3];
        return new MeshData(
            [.. faces.SelectMany(face => corners.Select(at => face.Corner + face.Right * at.X + face.Up * at.Y))],
            [.. faces.SelectMany((_, quad) => triangles.Select(corner => quad * corners.Length + corner))])
        {
            // Normals and Uvs must follow the same order of faces and corners as the positions.
            // The corner (0, 1), for example, takes its U from From and its V from To.
            Normals = [.. faces.SelectMany(face => corners.Select(_ => face.Normal))],
            Uvs = [.. faces.SelectMany(face => corners.Select(at => face.From + (face.To - face.From) * at))],
        };
    }

    private sealed class Suit
    {
        private readonly ArmorSuit _entry;
        private readonly Pixels _texture;
        private readonly List<TexturedFace> _helmet, _chestplate, _arm, _leg, _boot;

        public Suit(ArmorSuit entry, ArmorDesign design)
        {
            _entry = entry;
            // The builder takes the texture in its constructor, so the painting comes first.
            _texture = ArmorPainter.Paint(design);
            var builder = new VEArmorBuilder(_texture);
            _helmet = [.. builder.CreateHelmentMesh(), .. builder.CreateOrnaments(design.OnHead)];
            _chestplate = [.. builder.CreateChestplateMesh(), .. builder.CreateOrnaments(design.OnChest)];
            _arm = [.. builder.CreateArmMesh(), .. builder.CreateOrnaments(design.OnArm)];
            _leg = builder.CreateLegMesh();
            _boot = builder.CreateBootMesh();
        }

        private List<TexturedFace> Torso => [.. _chestplate, .. Pair(_arm, 6.3f, 0)];

        /// <summary>
        /// Arm, leg and boot are written once each and unshifted. The offsets in Pair and DrawWhole
        /// serve only the pictures.
        /// </summary>
        public void Write(AssetFolder assets)
        {
            assets.Write($"armors/atlas/{_entry.Material}.png", _texture.ToPng());
            WriteMesh(ArmorSuit.HelmetMesh, _helmet);
            WriteMesh(ArmorSuit.ChestplateMesh, _chestplate);
            WriteMesh(ArmorSuit.ArmMesh, _arm);
            WriteMesh(ArmorSuit.LegMesh, _leg);
            WriteMesh(ArmorSuit.BootMesh, _boot);

            void WriteMesh(string name, List<TexturedFace> faces) =>
                assets.Write($"armors/meshes/{_entry.Material}/{name}", VEMeshSerializer.WriteMesh(ToMesh(faces)));
        }

        public (string Key, Pixels Icon)[] DrawIcons()
        {
            // The order sets the keys: helmet, torso, legs and boots get Id + 0 to Id + 3, so an
            // Id of 40 yields "40" to "43".
            List<TexturedFace>[] pieces = [_helmet, Torso, Pair(_leg, 2.1f, 0), Pair(_boot, 3.2f, 0)];
            return [.. pieces.Select((faces, part) => ($"{_entry.Id + part}", DrawIcon(faces)))];
        }

        public SpriteArt DrawWhole()
        {
            const int Width = 150, Height = 230;
            var helmet = _helmet.Select(face => face.Moved(Vector3.UnitY * 10.2f));
            // The chestplate stays at the origin, and the other pieces move around it.
            List<TexturedFace> faces = [.. helmet, .. Torso, .. Pair(_leg, 2.1f, -12), .. Pair(_boot, 2.6f, -12.2f)];
            return SpriteArt.Of(_entry.Material, Rasteriser.Portrait(faces, _viewer, Width, Height), Width, Height);
        }

        /// <summary>
        /// Both copies are shifted, not mirrored, so an ornament on one side of an arm appears on
        /// that same side of both.
        /// </summary>
        private static List<TexturedFace> Pair(List<TexturedFace> faces, float x, float y) =>
            [.. faces.Select(face => face.Moved(new(-x, y, 0))), .. faces.Select(face => face.Moved(new(x, y, 0)))];

        /// <summary>
        /// Draws an icon and crops it to its visible pixels. Transparent parts of the meshes would take up room otherwise.
        /// </summary>
        private static Pixels DrawIcon(List<TexturedFace> faces)
        {
            var image = Rasteriser.Portrait(faces, _viewer, IconSize, IconSize);
            var seen = image.VisibleArea();
            var icon = new Pixels(seen.Width, seen.Height);
            icon.Paste(image, seen, 0, 0, repeat: 0);
            return icon;
        }
    }
}
