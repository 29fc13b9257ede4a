# For `test` and `windows`: tests of a published game, played as by its players.

# Builds a few blocks, and tests that they are still there after a restart.
build_at_home() { # the data folder, and the command that starts the game
  local saves=$1 script
  shift
  for script in tests/Play/home.*.txt; do
    "$@" --script "$script" --data "$saves" --seed 1 --fast || return 1
  done
}

# Plays a round with two games. The first one starts the server.
play_round() { # the first player's home folder, the command that starts each game, and the second player's script
  local notice=$1/.local/share/Quorvanel/server/address.json first=$2 second=$3 result
  $first --script tests/Play/published/first.txt > "$1/first.log" 2>&1 &
  until [ -e "$notice" ] || ! kill -0 $! 2> /dev/null; do sleep 0.1; done
  $second --script "tests/Play/published/$4"
  result=$?
  wait $! && return $result
  cat "$1/first.log"
  return 1
}
