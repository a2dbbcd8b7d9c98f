namespace Brinecast.Client;

// How the hooked fish feels.
public enum eFishIcon { normal, angry, confusion, die }
