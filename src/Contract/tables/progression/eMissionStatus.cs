namespace Brinecast.Contract;

public enum eMissionStatus
{
    Wait = 0, Progress = 1, Reward = 2, Complete = 3     // offered, accepted, done but not yet paid, paid
}
