namespace Quorvanel;

/// <summary>
/// The kinds of creations that can be shared. Documents store the name, files the number, so neither may change.
/// </summary>
public enum WorkshopShareType { None, Map, Skin, Weapon, Helmet, Artifact, Cape, Deformation }

/// <summary>
/// The lists of the player's documents: shared, bought, and unconfirmed. A document is unconfirmed while the server has not
/// answered a request to change it.
/// </summary>
public enum WorkshopDocumentSource { LocalSharing, Downloaded, Unconfirmed }

public enum WorkshopSortType { Popular, Latest }
