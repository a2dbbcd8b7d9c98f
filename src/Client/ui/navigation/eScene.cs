/*
 * Names scenes for FlowNavigationHelper.ChangeScene, which loads them by the member's text.
 */
namespace Brinecast.Client;

public enum eScene { Entry, Gdpr, Title, Lobby, InGame, FishTank, Bootstrap }
