/*
 * Grades a cast in rising order, where a variable that was never set reads as Miss, not None.
 */
namespace Brinecast.Client;

public enum eCastResult { None = -1, Miss, Good, Perfect }
