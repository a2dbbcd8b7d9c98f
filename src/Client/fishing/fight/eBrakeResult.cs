/*
 * Grades in rising order; an unset value reads as Miss, 0.
 */
namespace Brinecast.Client;

public enum eBrakeResult { Miss, Good, Perfect }
