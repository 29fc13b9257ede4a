namespace Quorvanel;

/// <summary>What can be shared. Documents hold the name, files the number.</summary>
public enum WorkshopShareType { None, Map, Skin, Weapon, Helmet, Artifact, Cape, Deformation }

/// <summary>Whether the player shares a document or has bought it.</summary>
public enum WorkshopDocumentSource { LocalSharing, Downloaded }

public enum WorkshopSortType { Popular, Latest }
