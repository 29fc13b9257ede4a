namespace Quorvanel;

/// <summary>A tail that emits single particles of one type. Its id is the number of the type.</summary>
public sealed class ItemTailSingle : ItemTail
{
    /// <param name="minIndex">The first cell of the particle texture that the icon shows.</param>
    /// <param name="maxIndex">The last cell, if the icon is animated.</param>
    public ItemTailSingle(ParticleType type, int minIndex, int? maxIndex = null)
        : base((int)type)
    {
        this.minIndex = minIndex;
        this.maxIndex = maxIndex ?? minIndex;
        icon = ParticlesManager.instance.particlesTexture;
        uvRect = ItemTailSingleUpdater.CreateUvRect(minIndex);
    }

    public int minIndex { get; }
    public int maxIndex { get; }

    /// <summary>The tint of the icon.</summary>
    public Color color { get; init; } = Color.White;

    public override void CreateTail(Transform head, Transform? faceTo, float deltaPosY)
    {
        var place = head.Position + GameRandom.Shared.InsideBox(new(-0.5f, 0.2f, -0.5f), new(0.5f, 0.5f, 0.5f));
        ParticlesManager.instance.SpawnParticle(
            MapsManager.activedMap, (ParticleType)id, place + Vector3.UnitY * deltaPosY, Vector3.Zero, faceTo);
    }
}
