using Brinecast.Contract;

namespace Brinecast.Client;

// Where a developer will choose who bites next.
public static class Popup_DeviceBiteCheat
{
    public readonly record struct BiteCheatMessage(CheatBitingFishService.ResponseContext ResponseContext);
}
