using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Sets up the harbour: the player sits in the boat, which lies before the village, and the partners are on board.</summary>
static class LobbyScene
{
    // Where the partners stand, in their order, and which way they look.
    static readonly (Vector3 Position, float Turn)[] Places =
    [
        (new(0, 0.33f, 0.3f), 180),
        (new(-0.9f, 0.52f, 2.0f), 168),
        (new(0.88f, 0.52f, 1.9f), 192)
    ];

    public static void Build()
    {
        var main = new SceneObject("Lobby").AddComponent<LobbySceneController>();
        var harbour = new SceneObject("MapParent");
        main.waterRenderer = Model.Put("Object/Sea");
        Model.Put("Map/World_500", harbour, new(-1.5f, 0, 5));

        var boat = main.boat = Model.Put("Object/Deck");
        Model.Put("Object/Shadow", Model.Put("Object/Gull", boat, new(0.92f, 0.33f, 0.4f), 200), scale: 0.55f);
        main.npc =
        [
            .. Places.Select(place => new SceneObject("Partner", boat)
            {
                LocalPosition = place.Position,
                LocalAngles = new(0, place.Turn, 0)
            }.AddComponent<LW_NPCLobby>())
        ];

        // The camera belongs to the boat, so that it is switched off with it while the partners' room shows its own picture.
        var camera = new SceneObject("CameraRig", boat).AddComponent<CV_CameraLobby>();
        main.view = new SceneObject("Camera", camera.Object).AddComponent<Camera>();
        camera.Place(boat);
        main.rod = new SceneObject("Rod", main.view.Object) { LocalPosition = new(-0.33f, -0.35f, 2.4f) }.AddComponent<LW_RodLobby>();
    }
}
