namespace Quorvanel;

/// <summary>The sounds of the interface.</summary>
public enum UI_Effect { Click, Close, Tab, Choose, Warning, Error, Orb, Harp, Respawn }
