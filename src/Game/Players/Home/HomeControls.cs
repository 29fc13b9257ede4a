/*
 * Turns keys and pointer movement into the player's view, the inputs of his motors, the place of
 * the camera and the sound of his steps. Begin has to come first, because everything else reads
 * the player and the feet that it sets. PhysicsUpdate leaves the view in headDirection, the wish
 * to move in the motors, and the gait in _isRunning and _isSneaking. Update builds the picture
 * from these: eye height, bob, field of view and footsteps.
 */
namespace Quorvanel;

/// <summary>
/// W A S D walk, Left Shift runs, Space jumps, Left Ctrl sneaks, and Space pressed twice begins or ends to fly. The mouse
/// turns the view until Escape frees the pointer.
/// </summary>
internal sealed class HomeControls : Component, IPhysicsUpdate, IUpdate
{
    private const float DegreesPerPixel = 0.3f, SteepestLook = 80;
    private const double DoublePress = 0.3;
    private const float JumpHeight = 0.7f, Gravity = 20, HardFall = 5.5f;
    private const float RunningView = 1.1f, ViewChange = 24;
    private const float EyeSpeed = 1.4f, Bob = 0.02f;

    private static readonly string[] _steps = ["foot_0", "foot_1", "foot_2", "foot_3", "foot_4", "foot_5"];
    private static readonly string[] _strokes = ["swimming1", "swimming2", "swimming3", "swimming4"];

    private HomePlayer _player = null!;
    private SmoothFeet _feet = null!;
    private float _eyeHeight = VEConfiguration.humanPlayerEyeHeight;
    private float _bob;
    private bool _isRunning, _isSneaking;
    private double _lastJump = double.NegativeInfinity;
    private double _nextStep;
    private float _fallSpeed;

    public void Begin(HomePlayer player)
    {
        _player = player;
        _feet = new SmoothFeet(player.Motor.collider);
        player.Camera.FieldOfView = VEPlayerData.Settings.Fov;
    }

    public void PhysicsUpdate()
    {
        Script.PixelsPerDegree = 1 / (DegreesPerPixel * VEPlayerData.Settings.Seneitivity);
        if (Input.WasPressed(Key.Escape))
            Window.Main.CapturesPointer = false;
        if (Window.Main.CapturesPointer)
            _player.headDirection = Turn(_player.headDirection, Input.PointerMovement / Script.PixelsPerDegree);

        var motor = _player.Motor;
        if (Input.WasPressed(Key.Space))
        {
            // A second press within 0.3 seconds toggles flying and clears the time, so a third
            // starts a new pair: of presses at 0, 0.2 and 0.4 seconds, only the one at 0.2
            // toggles.
            var isDouble = Time.Real - _lastJump < DoublePress;
            motor.flyingMotor.IsEnabled ^= isDouble;
            _lastJump = isDouble ? double.NegativeInfinity : Time.Real;
        }
        Move(motor, Input.Axis(Key.D, Key.A), Input.Axis(Key.W, Key.S), Input.IsDown(Key.Space));
    }

    public void Update()
    {
        _feet.Update();
        VEShadowsManager.UpdateShadow(_player.Motor, MapsManager.activedMap, 0.1f);
        var eyeHeight = _isSneaking ? VEConfiguration.humanPlayerSneakEyeHeight : VEConfiguration.humanPlayerEyeHeight;
        _eyeHeight = VEMath.MoveTowards(_eyeHeight, eyeHeight, EyeSpeed * Time.RealDelta);
        var camera = _player.Camera;
        camera.Transform.Position = _feet.Position + new Vector3(0, _eyeHeight + GetBob(), 0);
        camera.Transform.LocalEuler = new Vector3(_player.headDirection, 0);
        camera.Far = VEPlayerData.Settings.Distance;
        var view = VEPlayerData.Settings.Fov * (_isRunning ? RunningView : 1);
        camera.FieldOfView = VEMath.MoveTowards(camera.FieldOfView, view, ViewChange * Time.RealDelta);
        if (VEAudioPlayer.instance is { } sounds)
            PlaySteps(sounds, _player.Motor);
    }

    /// <summary>Whoever runs sees the world go up and down a little, twice a second.</summary>
    private float GetBob()
    {
        // The strength changes by 0.1 a second, so the bob of 0.02 fades in and out within 0.2
        // seconds instead of jumping. One second spans 4 pi, which is two whole waves, so the sine
        // stays continuous when the remainder falls back to 0.
        _bob = VEMath.MoveTowards(_bob, _isRunning && _player.Motor.isGrounded ? Bob : 0, Bob * 5 * Time.RealDelta);
        return _bob * MathF.Sin((float)(Time.Real % 1) * 4 * MathF.PI);
    }

    /// <summary>
    /// Pitch is in X and stops at 80 degrees either way. Yaw is in Y and wraps, so 359 plus 3 gives
    /// 2; the remainder keeps its sign, so yaw can also be negative.
    /// </summary>
    private static Vector2 Turn(Vector2 head, Vector2 degrees) =>
        new(Math.Clamp(head.X - degrees.Y, -SteepestLook, SteepestLook), (head.Y + degrees.X) % 360);

    private void Move(CharacterMotor motor, float right, float forward, bool isUp)
    {
        var facing = Rotation.About(Vector3.UnitY, _player.headDirection.Y);
        // Normalizing keeps diagonal steps as fast as straight ones, and only the yaw turns them,
        // so looking up or down does not slow the walk.
        var direction = Vector3.Transform(VEMath.Normalize(new Vector3(right, 0, forward)), facing);
        _isSneaking = Input.IsDown(Key.LeftCtrl);
        // In the air, whoever ran goes on as fast.
        _isRunning = forward > 0 && !_isSneaking && Input.IsDown(Key.LeftShift) && (_isRunning || motor.isGrounded);
        var pace = _isRunning ? VEConfiguration.runSpeed : VEConfiguration.moveSpeed;

        motor.inputGravity = Gravity;
        motor.inputJump = isUp;
        motor.inputJumpHeight = JumpHeight;
        motor.inputTargetSpeed = _isSneaking ? VEConfiguration.sneakSpeed : pace;
        motor.inputMoveDirection = motor.flyingMotor.inputMoveDirection = direction;
        motor.ladderingMotor.inputMoveDirection = motor.swimmingMotor.inputMoveDirection = direction;
        motor.flyingMotor.inputVerticalMove = isUp ? 1 : _isSneaking ? -1 : 0;
        motor.ladderingMotor.inputVerticalMove = isUp ? 1 : _isSneaking ? -1 : forward;
        motor.swimmingMotor.inputEmersion = isUp;
    }

    private void PlaySteps(VEAudioPlayer sounds, CharacterMotor motor)
    {
        sounds.Listen = _player.Camera.Transform;
        // _fallSpeed still holds the speed of the frame before, as landing may already have
        // stopped the fall. With a gravity of 20, a jump of 0.7 lands at about 5.3, so on level
        // ground it stays below 5.5 and is silent.
        if (motor.isGrounded && _fallSpeed < -HardFall)
            sounds.Play3DSound("foot_fall", motor.position);
        _fallSpeed = motor.velocityDirection.Y;

        // Sneaking at its own pace stays silent, because only a greater speed counts as walking.
        var isWalking = motor.inputMoveDirection != Vector3.Zero && motor.velocityDirection.Length() > VEConfiguration.sneakSpeed;
        if (!isWalking || Time.Real < _nextStep || !motor.isSwimming && !motor.isGrounded)
            return;
        _nextStep = Time.Real + (motor.isSwimming ? 1 : _isRunning ? 0.32 : 0.45);
        sounds.Play3DSound(motor.isSwimming ? _strokes : _steps, motor.position, _isRunning ? 0.8f : 0.6f);
    }
}
