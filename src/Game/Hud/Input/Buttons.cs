namespace Quorvanel;

// The buttons of the game. Each is known to the InputsManager by the name of its class.
public sealed class ButtonAttack;
public sealed class ButtonBuild;
public sealed class ButtonDash;
public sealed class ButtonJump;
public sealed class ButtonReload;
public sealed class ButtonSneak;
