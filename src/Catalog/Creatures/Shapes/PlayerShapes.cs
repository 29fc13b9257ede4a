namespace Quorvanel.Catalog;

/// <summary>
/// The player's figure in the three layouts of its skin, and the cape and banner that it carries on its back.
/// </summary>
public static class PlayerShapes
{
    /// <summary>The figure for square skins: each limb has its own net, and every part a second layer.</summary>
    public static readonly CreatureShape Wide = new("Player", 64, 64, shape => Layered(shape, armWidth: 4));

    public static readonly CreatureShape Slim = new("Player", 64, 64, shape => Layered(shape, armWidth: 3));

    /// <summary>
    /// The figure for skins of half the height: the left limbs mirror the right ones, and only the head has a second layer.
    /// </summary>
    public static readonly CreatureShape Classic = new("Player", 64, 32, shape => shape.BipedHead().BipedTrunk());

    public static readonly CreatureShape Cape = new("Cape", 22, 17, shape => shape
        .Part("bipedCloak").Box("cloak", (-5, 0, -0.5), (10, 16, 1), uv: (0, 0)));

    public static readonly CreatureShape Banner = new("Banner", 64, 64, shape => shape
        .Part("bannerSlate", (0, -32, 0)).Box("cloth", (-10, 0, -2), (20, 40, 1), uv: (0, 0))
        .Part("bannerStand").Box("pole", (-1, -30, -1), (2, 42, 2), uv: (44, 0))
        .Part("bannerTop").Box("bar", (-10, -32, -1), (20, 2, 2), uv: (0, 42)));

    internal static CreatureBuilder BipedHead(this CreatureBuilder shape) => shape
        .Part("bipedHead").Box("head", (-4, -8, -4), (8, 8, 8), uv: (0, 0))
        .BipedHeadwear();

    internal static CreatureBuilder BipedHeadwear(this CreatureBuilder shape) => shape
        .Part("bipedHeadwear").Box("hat", (-4, -8, -4), (8, 8, 8), uv: (32, 0), grow: 0.5, twoSided: true);

    /// <param name="armPitch">The degrees by which the arms are raised at rest.</param>
    internal static CreatureBuilder BipedTrunk(this CreatureBuilder shape, double armPitch = 0) => shape
        .Part("bipedBody").Box("body", (-4, 0, -2), (8, 12, 4), uv: (16, 16))
        .Part("bipedRightArm", (-5, 2, 0), (armPitch, 0, 0)).Box("arm", (-3, -2, -2), (4, 12, 4), uv: (40, 16))
        .Opposite("bipedLeftArm")
        .Part("bipedRightLeg", (-1.9, 12, 0)).Box("leg", (-2, 0, -2), (4, 12, 4), uv: (0, 16))
        .Opposite("bipedLeftLeg");

    private static void Layered(CreatureBuilder shape, int armWidth) => shape
        .BipedHead()
        .Part("bipedBody")
            .Box("body", (-4, 0, -2), (8, 12, 4), uv: (16, 16))
            .Box("coat", (-4, 0, -2), (8, 12, 4), uv: (16, 32), grow: 0.25)
        .Part("bipedRightArm", (-5, 2, 0))
            .Box("arm", (1 - armWidth, -2, -2), (armWidth, 12, 4), uv: (40, 16))
            .Box("sleeve", (1 - armWidth, -2, -2), (armWidth, 12, 4), uv: (40, 32), grow: 0.25)
        .Part("bipedLeftArm", (5, 2, 0))
            .Box("arm", (-1, -2, -2), (armWidth, 12, 4), uv: (32, 48))
            .Box("sleeve", (-1, -2, -2), (armWidth, 12, 4), uv: (48, 48), grow: 0.25)
        .Part("bipedRightLeg", (-1.9, 12, 0))
            .Box("leg", (-2, 0, -2), (4, 12, 4), uv: (0, 16))
            .Box("gaiter", (-2, 0, -2), (4, 12, 4), uv: (0, 32), grow: 0.25)
        .Part("bipedLeftLeg", (1.9, 12, 0))
            .Box("leg", (-2, 0, -2), (4, 12, 4), uv: (16, 48))
            .Box("gaiter", (-2, 0, -2), (4, 12, 4), uv: (0, 48), grow: 0.25);
}
