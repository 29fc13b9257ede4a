namespace Quorvanel;

/// <summary>A stone that drifts across the window of <see cref="PanelAIMission6"/> until it is shot or has left it.</summary>
public sealed class PanelAIMission6Stone : VEComponent, IUpdate
{
    private const int Kinds = 4;

    /// <summary>The distances outside the panel at which a stone starts, and at which it is removed.</summary>
    private const float StartDistance = 40, EndDistance = 20;

    private const float MaxTurn = 85;

    private Sprite _sprite = null!;
    private Vector2 _direction, _halfSize;
    private float _turnSpeed, _moveSpeed;
    private bool _hasEntered;

    public void InitStone(int depth, Action onDestroyed)
    {
        _sprite = Transform.CreateSimpleSprite(depth, "Stone0");
        _sprite.Transform.LocalEuler = new Vector3(0, 0, GameRandom.Shared.Between(0, 360));
        _sprite.AttackCollider().Pressed += _ =>
        {
            active = false;
            onDestroyed();
        };
        active = false;
    }

    /// <summary>Places the stone at a random side of the panel, and sends it on its way.</summary>
    public void PrepareForUse(float width, float height)
    {
        _halfSize = new Vector2(width, height) / 2;
        _hasEntered = false;
        _sprite.SpriteName = $"Stone{GameRandom.Shared.Next(Kinds)}";
        _sprite.ResizeSimpleSprite();
        _turnSpeed = GameRandom.Shared.Between(10, 20);
        _moveSpeed = GameRandom.Shared.Between(50, 80);

        Vector2[] inward = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
        var heading = inward[GameRandom.Shared.Next(inward.Length)];
        var along = new Vector2(heading.Y, heading.X);
        var start = -heading * (_halfSize + new Vector2(StartDistance)) + along * _halfSize * GameRandom.Shared.Between(-1, 1);
        localPosition = new Vector3(start, 0);
        var turn = float.DegreesToRadians(GameRandom.Shared.Between(-MaxTurn, MaxTurn));
        _direction = Vector2.TransformNormal(heading, Matrix3x2.CreateRotation(turn));
        active = true;
    }

    public void Update()
    {
        localPosition += new Vector3(_direction, 0) * _moveSpeed * Time.Delta;
        _sprite.Transform.Rotate(new Vector3(0, 0, _turnSpeed * Time.Delta));
        var outside = Vector2.Abs(localPosition.AsVector2()) - _halfSize;
        var distance = MathF.Max(outside.X, outside.Y);
        _hasEntered |= distance <= 0;
        if (_hasEntered && distance > EndDistance)
            active = false;
    }
}
