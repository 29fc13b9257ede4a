using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>The figure on which a skin is painted. It stands on its origin and is measured in texels.</summary>
public sealed class SkinFigure : VEComponent
{
    /// <summary>The gaps differ so that the second layers of neighbours never lie in one plane.</summary>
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

    /// <summary>What can be seen and painted of each part.</summary>
    public IEnumerable<BodyPartLayer> OutermostLayers =>
        _bodyParts.Where(part => part.active).Select(part => part.Outermost).OfType<BodyPartLayer>();

    private int Ratio => SkinLayout.RatioOf(_material.Texture!);

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        // With the editor's light on top of this, a colour looks as it does in the palette.
        _material.Color = new Color(0.86f, 0.86f, 0.86f);
        foreach (var (part, arms, corner, coatGap) in _table)
        {
            var bodyPart = CreateChild<BodyPart>($"{part}");
            bodyPart.InitBodyPart(part, arms == Arms.Slim, corner, coatGap, _material);
            _bodyParts.Add(bodyPart);
        }
    }

    /// <summary>Shows the first layer of a skin on all parts, and hides the second.</summary>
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

    /// <summary>Draws the lines between the texels that the skin has now, or none.</summary>
    public void ShowGrid(bool isShown)
    {
        foreach (var part in _bodyParts)
        {
            part.Body.ShowGrid(isShown, Ratio);
            part.Coat.ShowGrid(isShown, Ratio);
        }
    }

    /// <summary>The first texel that a ray of the world meets.</summary>
    public BodyPartIntesection? Raycast(Ray ray) =>
        OutermostLayers.Select(layer => layer.Raycast(ray, Ratio)).MinBy(hit => hit?.Distance);
}
