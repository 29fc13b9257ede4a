namespace Quorvanel;

/// <summary>The player at home: a body that walks, and a camera at the height of its eyes.</summary>
internal sealed class HomePlayer : LocalPlayer
{
    public HomePlayer(Map map, Camera camera)
    {
        var body = new GameObject("Player");
        body.Transform.Position = map.spawnPosition;
        headDirection = map.spawnForward;
        Camera = camera;
        // What was pressed moves the body in the same frame: the keys come first.
        var controls = body.AddComponent<HomeControls>();
        Motor = body.AddComponent<CharacterMotor>();
        Motor.InitVEComponent();
        Motor.UpdateCollider(1.65f, 0.32f, ignore_height: false);
        controls.Begin(this);
    }

    public Camera Camera { get; }
    public CharacterMotor Motor { get; }

    public override Vector3 position
    {
        get => Motor.position;
        set => Motor.position = value;
    }

    public override Vector2 headDirection { get; set; }

    public override bool IsAlive => true;
    public override bool canCraft => true;
    public override bool CanSitDown => false;
    public override bool IsSitDown { get; set; }

    public override void RefreshPlayerModel() { }

    public override bool IsIntersectedWithBlockPos(Vector3i pos) => Motor.GetContactWithBlockPosition(pos) != null;

    public override void AddNetworkMsgAction(NetworkMsgPlayerAction action) { }

    public override Texture? CaptureViewportToTexture(int width, int height) => VECamera.CaptureScreeshot(Camera, width, height);
}
