namespace Brinecast.Client;

// The boards that reward each day on which the player comes.
public class AttendanceViewModel;
