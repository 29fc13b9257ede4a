using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>The figure in the skin editor. The origin is between its feet, and its unit is a skin pixel.</summary>
public sealed class SkinFigure : VEComponent
{
    /// <summary>
    /// The parts with their positions and the distance of the second layer. The distances differ, because overlapping surfaces
    /// at the same depth would flicker.
    /// </summary>
    private static readonly (BodyPartEnum Part, Arms With, Vector3 Corner, float CoatGap)[] _table =
    [
        (Head, Arms.Any, new(-4, 24, -4), 0.29f),
        (Body, Arms.Any, new(-4, 12, -2), 0.25f),
        (LeftArm, Arms.Wide, new(4, 12, -2), 0.28f),
        (RightArm, Arms.Wide, new(-8, 12, -2), 0.28f),
        (LeftLeg, Arms.Any, new(0, 0, -2), 0.27f),
        (RightLeg, Arms.Any, new(-4, 0, -2), 0.26f),
        (LeftArm, Arms.Slim, new(4, 12, -2), 0.28f),
        (RightArm, Arms.Slim, new(-7, 12, -2), 0.28f),
    ];

    private readonly List<BodyPart> _bodyParts = [];
    private readonly Material _material = ItemSkinsManager.SkinMaterial;

    private enum Arms { Any, Wide, Slim }

    /// <summary>The layers that are visible and can be painted.</summary>
    public IEnumerable<BodyPartLayer> OutermostLayers =>
        _bodyParts.Where(part => part.active).Select(part => part.Outermost).OfType<BodyPartLayer>();

    private int Ratio => SkinLayout.RatioOf(_material.Texture!);

    protected override void InitVEComponent()
    {
        // Together with the light of the editor, this makes colours look the same as in the palette.
        _material.Color = new Color(0.86f, 0.86f, 0.86f);
        foreach (var (part, arms, corner, coatGap) in _table)
        {
            var bodyPart = CreateChild<BodyPart>($"{part}");
            bodyPart.InitBodyPart(part, arms == Arms.Slim, corner, coatGap, _material);
            _bodyParts.Add(bodyPart);
        }
    }

    /// <summary>Shows the first layer of a skin on all parts, and hides the second one.</summary>
    public void Wear(Texture skin, bool slim)
    {
        _material.Texture = skin;
        foreach (var (part, row) in _bodyParts.Zip(_table))
        {
            part.active = row.With != (slim ? Arms.Wide : Arms.Slim);
            part.Body.active = true;
            part.Coat.active = false;
        }
    }

    public BodyPart GetBodyPart(BodyPartEnum which) => _bodyParts.First(part => part.active && part.part == which);

    /// <summary>Shows or hides the lines between the pixels, for the current resolution of the skin.</summary>
    public void ShowGrid(bool isShown)
    {
        foreach (var part in _bodyParts)
        {
            part.Body.ShowGrid(isShown, Ratio);
            part.Coat.ShowGrid(isShown, Ratio);
        }
    }

    /// <summary>Returns the first pixel that a ray in world space hits.</summary>
    public BodyPartIntesection? Raycast(Ray ray) =>
        OutermostLayers.Select(layer => layer.Raycast(ray, Ratio)).MinBy(hit => hit?.Distance);
}
