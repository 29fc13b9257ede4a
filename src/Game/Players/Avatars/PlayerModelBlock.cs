namespace Quorvanel;

public enum PlayerModelBlockStatus { Invalid, Moving, Static }

/// <summary>The block as which a player is disguised. It stands at its node, and turns with the player while it moves.</summary>
public sealed class PlayerModelBlock : VEComponent
{
    private const float TurnRate = 10;

    /// <summary>The id of the block, which must be set before the <see cref="status"/>.</summary>
    public byte id;

    /// <inheritdoc cref="id"/>
    public int subId;

    private readonly VELightMap _lightMap = new();
    private VERenderer _model = null!;
    private PlayerModelBlockStatus _status;

    /// <summary>
    /// The state of the disguise. Changing it rebuilds the model. It stays invalid if the block is unknown or invisible.
    /// </summary>
    public PlayerModelBlockStatus status
    {
        get => _status;
        set
        {
            if (value == _status)
                return;
            CleanVEComponent();
            if (value == PlayerModelBlockStatus.Invalid || BlocksManager.GetBlock(id, subId) is not { } block)
                return;
            if (!BlockModel.FillCarried(_model, block))
                return;
            _model.active = true;
            _status = value;
            _lightMap.RefreshMaterials(_model, position);
        }
    }

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerTpvModels;
        _model = Transform.CreateChild<VERenderer>("Model", new Vector3(-0.5f, 0, -0.5f));
        _model.active = false;
    }

    public override void CleanVEComponent()
    {
        _model.CleanVEComponent();
        _model.active = false;
        _status = PlayerModelBlockStatus.Invalid;
    }

    public void DoUpdatePerFrame(Vector3 targetForward)
    {
        if (_status != PlayerModelBlockStatus.Invalid)
            _lightMap.Follow(position);
        if (_status == PlayerModelBlockStatus.Moving)
            Transform.TurnTowards(targetForward, TurnRate);
    }
}
