namespace Brinecast.Contract;

public static partial class CV_Define
{
    public const int CAST_PIN_MOVE_SPEED = 100, BRAKE_PIN_MOVE_SPEED = 250;
    public const float CASTINT_TIME = 3;
    public const float CALCULATE_CASTING_FISH_POS_FOR_DISTANCE = 2.5f;
    public const float MIN_BITING_TIME = 1, MAX_BITING_TIME = 4;
    public const float MAX_FEVER = 1000;
    public const float FINAL_PIN_RESULT_VIEW_TIME = 1;

    /// <summary>Distances of the fish from the boat.</summary>
    public const int POINT_ZERO = 3, POINT_CAMERA_FIGHTING = 15, POINT_FIRST_LIMIT = 100, POINT_LAST_LIMIT = 400;
    public const float POINT_CASTING = 50;

    public const float TUG_CONTINUE_TIME = 1.3f;
    public const float INIT_CAMERA_FOV = 60, LANDING_CAMERA_FOV = 70, RUNAWAY_PINMOVE_CAMERA_FOV = 75, MAX_FIGHTING_CAMERA_FOV = 70;
}
