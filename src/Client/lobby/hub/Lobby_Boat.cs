/*
 * Shows or hides the boat's object through one switch.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

public sealed class Lobby_Boat : Component
{
    public void SetActive(bool isActive) => Object.SetActive(isActive);
}
