namespace Brinecast.Contract;

// Numbers of the fishing play.
public static partial class CV_Define
{
    public const int CAST_PIN_MOVE_SPEED = 100;          // degrees a second at which each of the two rings turns
    public const int BRAKE_PIN_MOVE_SPEED = 250;         // how far the pin moves in a second; it goes from -100 to 100 and back
    public const float CASTINT_TIME = 3;                 // seconds for which the lure flies
    public const float CALCULATE_CASTING_FISH_POS_FOR_DISTANCE = 2.5f;       // metres of line for one unit of the scene
    public const float MIN_BITING_TIME = 1, MAX_BITING_TIME = 4;     // seconds until a fish bites
    public const float MAX_FEVER = 1000;                 // the value of a full fever gauge
    public const float FINAL_PIN_RESULT_VIEW_TIME = 1;   // seconds for which a judgement such as Perfect is shown

    /// <summary>
    /// Distances of the fish from the boat, in metres of line. Only POINT_CAMERA_FIGHTING is in units of the scene, and POINT_ZERO serves for both.
    /// </summary>
    public const int POINT_ZERO = 3, POINT_CAMERA_FIGHTING = 15, POINT_FIRST_LIMIT = 100, POINT_LAST_LIMIT = 400;
    public const float POINT_CASTING = 50;

    public const float TUG_CONTINUE_TIME = 1.3f;         // seconds after which a held reel pulls hard

    /// <summary>How wide the camera sees, in degrees.</summary>
    public const float INIT_CAMERA_FOV = 60, LANDING_CAMERA_FOV = 70, RUNAWAY_PINMOVE_CAMERA_FOV = 75, MAX_FIGHTING_CAMERA_FOV = 70;
}
