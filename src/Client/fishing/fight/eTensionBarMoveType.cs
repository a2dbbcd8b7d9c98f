/*
 * Directions double as signs, -1 and 1; the default 0 is neither.
 */
namespace Brinecast.Client;

public enum eTensionBarMoveType { Down = -1, Up = 1 }
