namespace Brinecast.Contract;

/// <summary>Who speaks. Tables hold the value plus 1.</summary>
public enum eMissionStoryActivePos
{
    Ready = -10, None = -1, Left = 0, Right = 1, All = 2
}
