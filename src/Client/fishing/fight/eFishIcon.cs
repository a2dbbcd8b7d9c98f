namespace Brinecast.Client;

/// <summary>How the hooked fish feels.</summary>
public enum eFishIcon { normal, angry, confusion, die }
