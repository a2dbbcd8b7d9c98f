/*
 * Chooses whether LW_TopInfo.SetMode shows the contents, the profile or neither.
 */
namespace Brinecast.Client;

public enum eTopInfoMode { None, Lobby, Contents, InGame }
