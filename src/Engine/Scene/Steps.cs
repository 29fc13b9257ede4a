namespace Quorvanel.Engine;

/// <summary>A component with work in each frame.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>A component with work after everything else of the frame and before it is drawn.</summary>
public interface IAfterUpdate
{
    void AfterUpdate();
}

/// <summary>A component that moves by the laws of the world: its step comes before the frame's updates.</summary>
public interface IPhysicsUpdate
{
    void PhysicsUpdate();
}

/// <summary>A component that has to put something away when the program ends.</summary>
public interface IQuit
{
    void Quit();
}

/// <summary>A component that draws something of its own after a camera's frame.</summary>
public interface ICameraRendered
{
    void CameraRendered(Camera camera);
}
