namespace Quorvanel;

/// <summary>A kind of cart that players ride on rails.</summary>
public sealed record ItemCart(string id);
