namespace Quorvanel.Engine;

/// <summary>A component that is updated in each frame.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>A component that is updated after all other updates of the frame, just before it is drawn.</summary>
public interface IAfterUpdate
{
    void AfterUpdate();
}

/// <summary>A component that moves by the physics of the world; its step runs before the frame's updates.</summary>
public interface IPhysicsUpdate
{
    void PhysicsUpdate();
}

/// <summary>A component that has to save or close something when the program ends.</summary>
public interface IQuit
{
    void Quit();
}

/// <summary>A component that draws something of its own after a camera's view.</summary>
public interface ICameraRendered
{
    void CameraRendered(Camera camera);
}
