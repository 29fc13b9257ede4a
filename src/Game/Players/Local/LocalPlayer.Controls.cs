namespace Quorvanel;

/// <content>Converts the input of the controls to movement.</content>
public partial class LocalPlayer
{
    private const float JumpHeight = 0.7f, SpringJumpHeight = 5;
    private const float Gravity = 20, ParachuteGravity = 4;

    /// <summary>The tolerance for comparing the measured speed with the requested one.</summary>
    private const float SpeedTolerance = 0.01f;

    public bool canAttack, canJump, canRun, canSneak;

    /// <summary>Whether the button was pressed in this frame.</summary>
    public bool isInputReload, isInputJump, isInputAttack, isInputBuild;

    /// <summary>Whether the button is held down.</summary>
    public bool isInputRun, isInputtingAttack;

    /// <summary>Whether the attack button was released in this frame.</summary>
    public bool isReleaseAttack;

    /// <summary>The seconds for which the attack button has been held.</summary>
    public float inputtingAttackTime;

    private void ReadMotor()
    {
        // The motor pauses in a cart and on a chair. It must not continue with its previous speed afterwards.
        if (isOnRail || IsSitDown)
            Halt();
        isGrounding = _motor.isGrounded;
        isSwimming = _motor.isSwimming;
        isFlying = _motor.isFlying;
        isLaddering = _motor.isLaddering;
        if (isLaddering)
            ladderDirection = _motor.ladderingMotor.ladderDirection;
        velocityDirection = _motor.velocityDirection;
        velocity = velocityDirection.Length();
    }

    private void ReadButtons()
    {
        isInputReload = InputsManager.GetButtonDown<ButtonReload>();
        isSneaking = canSneak && InputsManager.GetButtonStatus<ButtonSneak>();
        isInputJump = canJump && InputsManager.GetButtonDown<ButtonJump>();
        isJumping = canJump && InputsManager.GetButtonStatus<ButtonJump>();
        isInputAttack = canAttack && InputsManager.GetButtonDown<ButtonAttack>();
        isInputtingAttack = canAttack && InputsManager.GetButtonStatus<ButtonAttack>();
        isInputBuild = canCraft && InputsManager.GetButtonDown<ButtonBuild>();
        isReleaseAttack = InputsManager.GetButtonUp<ButtonAttack>();
        inputtingAttackTime = isInputtingAttack ? InputsManager.GetButtonPressedTime<ButtonAttack>() : 0;
    }

    /// <summary>Returns the position of the pad to the right and forward, and updates whether the player is running.</summary>
    private Vector2 ReadAxes()
    {
        var right = InputsManager.GetAxisValue(InputsManager.MOVEMENT_ALIAS_H);
        var ahead = InputsManager.GetAxisValue(InputsManager.MOVEMENT_ALIAS_V);
        canRun = !IsKilled && !isAiming;
        isInputRun = canRun && ahead > 0 && isGrounding && !isLaddering && InputsManager.GetButtonStatus<ButtonDash>();
        isRunning = isInputRun && velocity >= VEConfiguration.runSpeed - SpeedTolerance;
        return IsKilled ? Vector2.Zero : new Vector2(right, ahead);
    }

    /// <summary>Sets the speed that the player wants, and returns the direction.</summary>
    private Vector3 ChooseSpeed(Vector2 axes)
    {
        var pace = isSneaking ? VEConfiguration.sneakSpeed : isInputRun ? VEConfiguration.runSpeed : VEConfiguration.moveSpeed;
        targetVelocity = MathF.Min(axes.Length(), 1) * pace;
        return VEMath.Normalize(Vector3.Transform(new Vector3(axes.X, 0, axes.Y), rotationYaw.Rotation));
    }

    /// <summary>Handles the input in a cart, which the player leaves by sneaking.</summary>
    private Vector3 RideCart()
    {
        isJumping = isInputJump = false;
        if (isSneaking)
        {
            isSneaking = false;
            LeaveSeat();
        }
        return Vector3.Zero;
    }

    /// <summary>Sets the input of all motors, because any of them may take over in the next physics step.</summary>
    private void DriveMotor(Vector3 direction, float ahead)
    {
        _motor.flyingMotor.IsEnabled = WantsToFly();
        _motor.flyingMotor.inputMoveDirection = direction;
        _motor.flyingMotor.inputVerticalMove = isJumping ? 1 : isSneaking ? -1 : 0;

        _motor.ladderingMotor.inputMoveDirection = direction;
        _motor.ladderingMotor.inputVerticalMove = isJumping ? 1 : isSneaking ? -1 : ahead;

        _motor.swimmingMotor.inputMoveDirection = direction;
        _motor.swimmingMotor.inputEmersion = isJumping;

        _motor.inputMoveDirection = direction;
        _motor.inputTargetSpeed = targetVelocity;
        _motor.inputJump = isJumping;
        _motor.inputJumpHeight = isJumping && IsOnSpring() ? SpringJumpHeight : JumpHeight;
        _motor.inputGravity = isOnParachute ? ParachuteGravity : Gravity;
    }

    private bool WantsToFly() =>
        isForceFlying || isOnVehicle || canFly && _motor.isFlying != InputsManager.GetButtonDoubleClicked<ButtonJump>();

    private bool IsOnSpring() =>
        MapsManager.activedMap?.GetBlock(FeetCell) is { blockID: BlockId.Spring, subId: 0 };
}
