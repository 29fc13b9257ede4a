namespace Quorvanel;

/// <summary>What can be shared. Documents hold the name, files the number.</summary>
public enum WorkshopShareType { None, Map, Skin, Weapon, Helmet, Artifact, Cape, Deformation }

/// <summary>
/// Whether the player shares a document or has bought it. One is unconfirmed while the table has been asked to change it and
/// has not answered.
/// </summary>
public enum WorkshopDocumentSource { LocalSharing, Downloaded, Unconfirmed }

public enum WorkshopSortType { Popular, Latest }
