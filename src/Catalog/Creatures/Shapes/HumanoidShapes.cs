/*
 * Defines upright creatures as chains of parts and boxes, partly from the shared pieces BipedHead,
 * BipedHeadwear and BipedTrunk, which PlayerShapes also uses. Boxes with a uv have a fixed net,
 * while those without one need a place from SkinPacker, so their sizes and order affect the skin.
 * Opposite derives the other limb from the part just before it and must follow that part directly.
 * Where the pivots of a pair are uneven, both limbs are written out instead.
 */
namespace Quorvanel.Catalog;

/// <summary>Creatures that walk upright as players do.</summary>
public static class HumanoidShapes
{
    /// <summary>
    /// A negative pitch swings a hanging limb toward negative z, the side of the face, so -90 holds
    /// the arms straight out in front.
    /// </summary>
    private const double Outstretched = -90;

    public static readonly CreatureShape Zombie = new("Zombie", 64, 64, shape => shape.BipedHead().BipedTrunk(Outstretched));

    /// <summary>
    /// The head is 10 high with a net of its own, so this calls BipedHeadwear alone; BipedHead
    /// would add the ordinary head too.
    /// </summary>
    public static readonly CreatureShape ZombieVillager = new("ZombieVillager", 64, 64, shape => shape
        .Part("bipedHead").Box("head", (-4, -10, -4), (8, 10, 8), uv: (0, 32)).Box("nose", (-1, -4, -6), (2, 4, 2), uv: (24, 32))
        .BipedHeadwear().BipedTrunk(Outstretched));

    /// <summary>
    /// The spine is the one box without a uv, so its net has to fit between the fixed ones on a
    /// skin just 32 high.
    /// </summary>
    public static readonly CreatureShape Skeleton = new("Skeleton", 64, 32, shape => shape
        .BipedHead()
        .Part("bipedBody")
            .Box("body", (-4, 0, -2), (8, 12, 4), uv: (16, 16), twoSided: true)
            .Box("spine", (-1, 0, -0.2), (2, 12, 2), grow: -0.1)
        .Part("bipedLeftArm", (5, 2, 0), (Outstretched, 0, 0)).Box("arm", (-1, -2, -1), (2, 12, 2), uv: (40, 16), twoSided: true)
        .Opposite("bipedRightArm")
        .Part("bipedLeftLeg", (2, 12, 0)).Box("leg", (-1, 0, -1), (2, 12, 2), uv: (0, 16), twoSided: true)
        .Opposite("bipedRightLeg"));

    /// <summary>
    /// Arms and legs have the same size and uv, so the four limbs show the same painted area. The
    /// jaw sits in the headwear part, shrunk to fit inside the head, and can thus move apart from
    /// it.
    /// </summary>
    public static readonly CreatureShape Enderman = new("Enderman", 64, 32, shape => shape
        .Part("bipedHead", (0, -13, 0))
            .Box("head", (-4, -8, -4), (8, 8, 8), uv: (0, 0), twoSided: true)
            .Box("cap", (-3, -10, -3), (6, 2, 6))
            .Box("tassel", (-1, -12, -1), (2, 2, 2))
        .Part("bipedHeadwear", (0, -13, 0)).Box("jaw", (-4, -8, -4), (8, 8, 8), uv: (0, 16), grow: -0.5, twoSided: true)
        .Part("bipedBody", (0, -14, 0)).Box("body", (-4, 0, -2), (8, 12, 4), uv: (32, 16))
        .Part("bipedLeftArm", (5, -12, 0)).Box("limb", (-1, -2, -1), (2, 30, 2), uv: (56, 0))
        .Opposite("bipedRightArm")
        .Part("bipedLeftLeg", (2, -5, 0)).Box("limb", (-1, 0, -1), (2, 30, 2), uv: (56, 0))
        .Opposite("bipedRightLeg"));

    /// <summary>
    /// The pair of arms covers x from 4 to 8 on both sides, and the hands fill the gap from -4 to
    /// 4, which joins them into one folded shape. All three share a part and so move together.
    /// </summary>
    public static readonly CreatureShape Villager = new("Villager", 64, 64, shape => shape
        .Part("villagerHead")
            .Box("head", (-4, -10, -4), (8, 10, 8), uv: (0, 0))
            .Box("nose", (-1, -1, -6), (2, 4, 2), uv: (24, 0), at: (0, -2, 0))
        .Part("villagerBody")
            .Box("body", (-4, 0, -3), (8, 12, 6), uv: (16, 20))
            .Box("robe", (-4, 0, -3), (8, 18, 6), uv: (0, 38), grow: 0.5)
        .Part("villagerArms", (0, 3, -1), (-42.97, 0, 0))
            .Pair("arm", (-8, -2, -2), (4, 8, 4), uv: (44, 22))
            .Box("hands", (-4, 2, -2), (8, 4, 4), uv: (40, 38))
        .Part("rightVillagerLeg", (-2, 12, 0)).Box("leg", (-2, 0, -2), (4, 12, 4), uv: (0, 22))
        .Opposite("leftVillagerLeg"));

    /// <summary>
    /// The body's pivot lies low, at y 12, so the coat and bib have negative y and the lean of 3
    /// degrees tips them about the waist.
    /// </summary>
    public static readonly CreatureShape SantaMan = new("SantaMan", 128, 64, shape => shape
        .Part("bipedHead", (0, -1, 0)).SantasHead()
        .Part("bipedBody", (0, 12, -1), (3, 0, 0))
            .Box("belly", (-6, -7, -7), (12, 10, 12))
            .Box("coat", (-4, -13, -1.5), (8, 9, 6))
            .Box("bib", (-4, 0, 0), (8, 7, 4), at: (0, -12.5, -2), turn: (-34, 0, 0), grow: -0.02)
        .Part("bipedRightArm", (-4, 0, 0), (0, 0, 16)).Box("arm", (-4, 0, -2), (4, 12, 4))
        .Opposite("bipedLeftArm")
        .Part("bipedRightLeg", (-2, 14, 0)).Box("leg", (-2.2, 0, -2), (4, 10, 4)).Box("toe", (-2.2, 8, -4), (4, 2, 2))
        .Opposite("bipedLeftLeg"));

    /// <summary>
    /// The hat is a chain of shrinking boxes, each tipped further back, from -6 to -120 degrees,
    /// with its base near the end of the one before; moving one means moving the rest. Limb pivots
    /// are uneven but the boxes are not: -1.7 - 0.4 and 2.7 - 0.6 put the legs 2.1 from the middle.
    /// </summary>
    public static readonly CreatureShape Elf = new("Elf", 64, 128, shape => shape
        .Part("bipedHead", (0, 6, 0))
            .Box("head", (-3, -8, -3.5), (6, 6, 6))
            .Box("nose", (-0.5, 0, -2), (1, 1, 3), at: (0, -4.5, -3.5))
            .Pair("ear", (-0.5, -4, -0.5), (1, 4, 1), at: (3.1, -3.5, -0.5), turn: (-18, 0, 32))
            .Box("brim", (-3.5, 0, -4.5), (7, 1, 8), at: (0, -8.3, 0))
            .Box("hat", (-3, -3, -3), (6, 3, 6), at: (0, -7.9, -0.3), turn: (-6, 0, 0))
            .Box("hat", (-2.5, -3, -2.5), (5, 3, 5), at: (0, -9.7, -0.1), turn: (-14, 0, 0))
            .Box("hat", (-2, -3, -2), (4, 3, 4), at: (0, -11.5, 0.4), turn: (-26, 0, 0))
            .Box("hat", (-1.5, -2, -1.5), (3, 2, 3), at: (0, -13.6, 1.4), turn: (-44, 0, 0))
            .Box("hat", (-1, -3, -1), (2, 3, 2), at: (0, -14.6, 2.4), turn: (-75, 0, 0))
            .Box("hat", (-0.5, -2, -0.5), (1, 2, 1), at: (0, -15.3, 5), turn: (-120, 0, 0))
            .Box("bell", (-1, -1, -1), (2, 2, 2), at: (0, -13.8, 7))
        .Part("bipedBody", (-3.5, 4, -2.5)).Box("body", (0, 0, 0), (7, 7, 4)).Box("skirt", (-0.5, 7, 0), (8, 5, 4), grow: 0.1)
        .Part("bipedRightArm", (-3.5, 6, 0), (0, 0, 8)).Box("arm", (-3, -1.5, -2), (3, 9, 3))
        .Part("bipedLeftArm", (4.5, 6, 0), (0, 0, -8)).Box("arm", (-1, -1.5, -2), (3, 9, 3), mirror: true)
        .Part("bipedRightLeg", (-1.7, 15, 0)).ElfLeg(-0.4)
        .Part("bipedLeftLeg", (2.7, 15, 0)).ElfLeg(-0.6));

    /// <summary>
    /// The legs have pivots at -4 and 5, so the left one is written out with its box shifted: they
    /// span -7 to -1 and 1 to 7. Opposite would mirror the pivot as well.
    /// </summary>
    public static readonly CreatureShape IronGolem = new("IronGolem", 128, 128, shape => shape
        .Part("bipedHead", (0, -7, 1))
            .Box("head", (-4, -12, -6), (8, 10, 8))
            .Box("nose", (-1, -8.5, -7), (2, 4, 2), grow: -0.3)
            .Pair("bolt", (4, -9, -3.5), (1, 3, 3))
        .Part("bipedBody", (0, -7, 0))
            .Box("chest", (-9, -2, -6), (18, 12, 11))
            .Box("waist", (-4.5, 10, -3), (9, 5, 6), grow: 0.5)
            .Box("chimney", (5, -9, 1), (3, 7, 3))
            .Box("bolt", (4.5, -10, 0.5), (4, 1, 4))
        .Part("bipedRightArm", (-11, -7, 0))
            .Box("arm", (-2, -2.5, -3), (4, 30, 6))
            .Box("plate", (-3, -3.5, -4), (5, 6, 8))
            .Box("fist", (-3, 21, -3.5), (6, 7, 7))
        .Opposite("bipedLeftArm")
        .Part("bipedRightLeg", (-4, 11, 0))
            .Box("leg", (-3, -3, -3), (6, 16, 5))
            .Box("foot", (-3.5, 10, -5.5), (7, 3, 8), grow: 0.02)
        .Part("bipedLeftLeg", (5, 11, 0))
            .Box("leg", (-4, -3, -3), (6, 16, 5), mirror: true).Box("foot", (-4.5, 10, -5.5), (7, 3, 8), grow: 0.02));

    /// <summary>
    /// Adds to the part begun last, so a Part call must come first. Santa and SantaMan both use it,
    /// and a changed size here affects the skins of both.
    /// </summary>
    internal static CreatureBuilder SantasHead(this CreatureBuilder shape) => shape
        .Box("head", (-4, -8, -4), (8, 8, 8))
        .Box("beard", (-4, 0, -1), (8, 8, 1), at: (0, -2.6, -4), turn: (-22, 0, 0))
        .Box("brim", (-5, -1, -5), (10, 2, 10), at: (0, -7.7, 0), turn: (-8, 0, 0))
        .Box("cap", (-4, -4, -4), (8, 4, 8), at: (0, -7.5, 0), turn: (-16, 0, 0), grow: -0.05)
        .Box("cap", (-2.5, -1.5, -2), (5, 3, 9), at: (0, -12, 0.5), turn: (-26, 0, 0))
        .Box("bobble", (-1.5, -1.5, -1.5), (3, 3, 3), at: (0, -8, 7.6));

    /// <summary>
    /// The three boxes are centred on the same x, which lets the caller offset the whole leg from
    /// its pivot. Leg and shoe both end 9 below the pivot.
    /// </summary>
    private static CreatureBuilder ElfLeg(this CreatureBuilder shape, double middle) => shape
        .Box("leg", (middle - 1.5, 0, -2), (3, 9, 3), grow: -0.02)
        .Box("shoe", (middle - 2, 6, -4.5), (4, 3, 6))
        .Box("bell", (middle - 0.5, 5.2, -5.2), (1, 2, 1));
}
